/*
 * Renders a trade and checks the texts of its row.
 */
import { render, screen } from '@testing-library/react-native';
import { TradeItem } from './trade_item';

test('shows the order type in words, and amounts with commas between thousands', () => {
  render(
    <TradeItem
      InstrumentId={0}
      OrderType="TrailingStopLimit"
      Quantity={1250.5}
      Price={128450.5}
      Side="Sell"
      TradeTimeMS={0}
      Fee={0.0000001}
      FeeProductId={0}
    />,
  );
  // This pattern is open at its end, since the date follows the type in the same text.
  screen.getByText(/^Type: Trailing Stop Limit/);
  // The closing $ means that no symbol may follow the number.
  screen.getByText(/^-1,250\.5$/);
  screen.getByText(/^128,450\.5$/);
});
