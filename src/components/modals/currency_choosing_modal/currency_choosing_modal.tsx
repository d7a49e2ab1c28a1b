import { useState } from 'react';
import { QOVA_CONFIG } from '@/config/qova_config';
import type { ProductConfig } from '@/config/web_config';
import { SymbolSheet } from './symbol_sheet';

type Props = {
  isVisible: boolean;
  hide: () => void;
  /** What can be chosen: every asset, unless given. */
  symbols?: readonly string[];
  /** The symbol that each opening starts from. */
  defaultActive: string;
  /** Gets the chosen symbol. The caller hides the sheet. */
  confirm: (symbol: string) => void;
};

const CURRENCIES = ['CAD', 'USD'];

const isOffered = ({ symbol, isPrivate }: ProductConfig) => !CURRENCIES.includes(symbol) && !isPrivate;

/** The crypto-assets that are open to everybody. */
export const tradableSymbols = () =>
  QOVA_CONFIG.getProducts()
    .filter(isOffered)
    .map(({ symbol }) => symbol);

/** One crypto-asset by its symbol. */
export function CurrencyChoosingModal({ defaultActive, symbols, ...sheet }: Props) {
  const [all] = useState(tradableSymbols);
  return (
    <SymbolSheet
      title="simple_trading:currency"
      symbols={symbols ?? all}
      defaultActive={defaultActive || 'BTC'}
      {...sheet}
    />
  );
}
