import { useState } from 'react';
import { QOVA_CONFIG } from '@/config/qova_config';
import type { ProductConfig } from '@/config/web_config';
import { SymbolSheet } from './symbol_sheet';

type Props = {
  isVisible: boolean;
  hide: () => void;
  /** The symbol that each opening starts from. */
  defaultActive: string;
  /** Gets the chosen symbol. The caller hides the sheet. */
  confirm: (symbol: string) => void;
};

const CURRENCIES = ['CAD', 'USD'];

const isOffered = ({ symbol, isPrivate }: ProductConfig) => !CURRENCIES.includes(symbol) && !isPrivate;

/** One crypto-asset by its symbol. */
export function CurrencyChoosingModal({ defaultActive, ...sheet }: Props) {
  const [symbols] = useState(() =>
    QOVA_CONFIG.getProducts()
      .filter(isOffered)
      .map(({ symbol }) => symbol),
  );
  return (
    <SymbolSheet
      title="simple_trading:currency"
      symbols={symbols}
      defaultActive={defaultActive || 'BTC'}
      {...sheet}
    />
  );
}
