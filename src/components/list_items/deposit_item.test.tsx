/*
 * Checks that a deposit's status is in capitals in the row and in mixed case in the details.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { DepositItem } from './deposit_item';

test.each([
  ['AmlFailed', 'AML FAILED', 'Aml Failed'],
  ['FullyProcessed', 'FULLY PROCESSED', 'Fully Processed'],
] as const)('shows the status %s as %s in the row and %s in the details', (status, text, details) => {
  render(
    <DepositItem ticketId={1} quantity={1} name="BTC" productDecimals={8} status={status} date={0} txId="" />,
  );
  // Opens the details. `getByText` throws if nothing matches, so the next line is a check too.
  fireEvent.press(screen.getByText(text));
  screen.getByText(details);
});
