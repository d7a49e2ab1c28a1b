import { useState } from 'react';
import { QOVA_CONFIG } from '@/config/qova_config';
import type { ProductConfig } from '@/config/web_config';
import { SymbolSheet } from './symbol_sheet';

type Props = {
  isVisible: boolean;
  hide: () => void;
  /** Symbols of the crypto-assets to choose from. By default, all public crypto-assets are offered. */
  symbols?: readonly string[];
  /** Symbol that is selected each time the sheet opens. */
  defaultActive: string;
  /** Called with the chosen symbol. This function must also hide the sheet. */
  confirm: (symbol: string) => void;
};

const CURRENCIES = ['CAD', 'USD'];

const isOffered = ({ symbol, isPrivate }: ProductConfig) => !CURRENCIES.includes(symbol) && !isPrivate;

/** Returns the symbols of all crypto-assets that are available to everybody. */
export const tradableSymbols = () =>
  QOVA_CONFIG.getProducts()
    .filter(isOffered)
    .map(({ symbol }) => symbol);

/** Sheet from which the user chooses a crypto-asset by its symbol. */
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
