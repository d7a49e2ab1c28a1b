import { matchesSearch } from '@/components/list_items/base_row/search_match';
import { type ProductConfig, ProductType } from '@/config/web_config';

/** National currencies first; within each group the exchange's own order. */
export function offeredProducts(products: readonly ProductConfig[]) {
  const isCrypto = ({ type }: ProductConfig) => type === ProductType.CryptoCurrency;
  const offered = products.filter(({ isPrivate }) => !isPrivate);
  return [...offered.filter((product) => !isCrypto(product)), ...offered.filter(isCrypto)];
}

/** By any part of the symbol or of the full name. */
export const searchProducts = (products: readonly ProductConfig[], query: string) =>
  products.filter(({ symbol, fullName }) => matchesSearch(query, [symbol, fullName]));
