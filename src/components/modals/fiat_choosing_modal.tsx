import { useState } from 'react';
import { SymbolSheet } from './currency_choosing_modal/symbol_sheet';

type Props = {
  isVisible: boolean;
  hide: () => void;
  symbols: readonly string[];
  defaultActive: string;
  /** Called with the chosen symbol. This function must also hide the sheet. */
  confirm: (symbol: string) => void;
};

export const FIAT_SYMBOLS = ['CAD', 'USDT', 'USDC'];

/**
 * Sheet from which the user chooses the currency for prices. If the user selects a currency but closes the sheet
 * without confirming it, this currency is still selected when the sheet opens again.
 */
export function FiatChoosingModal({ defaultActive, ...sheet }: Props) {
  const [previousDefault, setPreviousDefault] = useState(defaultActive);
  const [wheelValue, setWheelValue] = useState(defaultActive);
  if (previousDefault !== defaultActive) {
    setPreviousDefault(defaultActive);
    setWheelValue(defaultActive);
  }
  return (
    <SymbolSheet
      title="simple_trading:currency"
      defaultActive={wheelValue}
      onTurn={setWheelValue}
      {...sheet}
    />
  );
}
