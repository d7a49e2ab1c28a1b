import { matchesSearch } from '@/components/list_items/base_row/search_match';
import { type ProductConfig, ProductType } from '@/config/web_config';

/** Returns all public products in the exchange's order, but with the national currencies first. */
export function getOfferedProducts(products: readonly ProductConfig[]) {
  const isCrypto = ({ type }: ProductConfig) => type === ProductType.CryptoCurrency;
  const offered = products.filter(({ isPrivate }) => !isPrivate);
  return [...offered.filter((product) => !isCrypto(product)), ...offered.filter(isCrypto)];
}

/** Finds products by any part of their symbol or full name. */
export const searchProducts = (products: readonly ProductConfig[], query: string) =>
  products.filter(({ symbol, fullName }) => matchesSearch(query, [symbol, fullName]));
