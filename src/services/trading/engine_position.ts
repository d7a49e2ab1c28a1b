import { number, numberOrZero, recordParser, text, textOrEmpty } from '@/utils/parse_record';
import { OmsService } from '../oms_service';

/** What one account holds of one product, in the engine's own field names. */
export type EnginePosition = {
  AccountId?: number;
  ProductId: number;
  ProductSymbol: string;
  /** With what is on hold; absent while nobody knows. */
  Amount?: number;
  Hold: number;
  /** The engine's own valuation, and its currency. */
  NotionalValue?: number;
  NotionalProductSymbol?: string;
};

const read = recordParser<Omit<EnginePosition, 'ProductId'> & { ProductId?: number }>({
  AccountId: number,
  ProductId: number,
  ProductSymbol: textOrEmpty,
  Amount: number,
  Hold: numberOrZero,
  NotionalValue: number,
  NotionalProductSymbol: text,
});

export function parsePosition(value: unknown): EnginePosition {
  const position = read(value);
  // either names the product
  const ProductId = position.ProductId ?? OmsService.getProduct(position.ProductSymbol)?.productId;
  if (ProductId === undefined) throw new TypeError('It is of no product');
  position.ProductSymbol ||= OmsService.getProduct(ProductId)?.symbol ?? '';
  return Object.assign(position, { ProductId });
}
