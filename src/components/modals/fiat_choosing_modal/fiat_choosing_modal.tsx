import { useState } from 'react';
import { SymbolSheet } from '../currency_choosing_modal/symbol_sheet';

type Props = {
  isVisible: boolean;
  hide: () => void;
  /** What can be chosen. */
  symbols: readonly string[];
  defaultActive: string;
  /** Gets the chosen symbol. The caller hides the sheet. */
  confirm: (symbol: string) => void;
};

export const FIAT_SYMBOLS = ['CAD', 'USDT', 'USDC'];

/** What a price is told in. A wheel that was turned and not confirmed stands where it was left. */
export function FiatChoosingModal({ defaultActive, ...sheet }: Props) {
  const [known, setKnown] = useState(defaultActive);
  const [turned, setTurned] = useState(defaultActive);
  if (known !== defaultActive) {
    setKnown(defaultActive);
    setTurned(defaultActive);
  }
  return <SymbolSheet title="simple_trading:currency" defaultActive={turned} onTurn={setTurned} {...sheet} />;
}
