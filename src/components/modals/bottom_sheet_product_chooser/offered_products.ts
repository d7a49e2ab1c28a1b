import { type ProductConfig, ProductType } from '@/config/web_config';

/** National currencies first; within each group the exchange's own order. */
export function offeredProducts(products: readonly ProductConfig[]) {
  const isCrypto = ({ type }: ProductConfig) => type === ProductType.CryptoCurrency;
  const offered = products.filter(({ isPrivate }) => !isPrivate);
  return [...offered.filter((product) => !isCrypto(product)), ...offered.filter(isCrypto)];
}

/** By any part of the symbol or of the full name. */
export function searchProducts(products: readonly ProductConfig[], query: string) {
  const text = query.toLowerCase();
  return products.filter(
    ({ symbol, fullName }) => symbol.toLowerCase().includes(text) || fullName.toLowerCase().includes(text),
  );
}
