/*
 * Checks the status text in a deposit's row for several status names of the engine, including
 * internal steps that read as processing.
 */
import { render, screen } from '@testing-library/react-native';
import { DepositItem } from './deposit_item';

test.each([
  ['AmlRegistered', 'PROCESSING'],
  ['AvsPending', 'PROCESSING'],
  ['FullyProcessed', 'FULLY PROCESSED'],
  ['Failed', 'FAILED'],
] as const)('a deposit that the engine calls %s reads %s', (status, text) => {
  render(
    <DepositItem ticketId={1} quantity={1} name="BTC" productDecimals={8} status={status} date={0} txId="" />,
  );
  expect(screen.getByText(text)).toBeTruthy();
});
