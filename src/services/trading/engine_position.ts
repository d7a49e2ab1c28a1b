import { number, numberOrZero, recordParser, text, textOrEmpty } from '@/utils/parse_record';
import { OmsService } from '../oms_service';

/** Balance of one product in an account, with the engine's field names. */
export type EnginePosition = {
  AccountId?: number;
  ProductId: number;
  ProductSymbol: string;
  /** Balance, including the amount on hold. Undefined until known. */
  Amount?: number;
  Hold: number;
  /** Value of the balance as calculated by the engine, in the currency `NotionalProductSymbol`. */
  NotionalValue?: number;
  NotionalProductSymbol?: string;
};

const parseFields = recordParser<Omit<EnginePosition, 'ProductId'> & { ProductId?: number }>({
  AccountId: number,
  ProductId: number,
  ProductSymbol: textOrEmpty,
  Amount: number,
  Hold: numberOrZero,
  NotionalValue: number,
  NotionalProductSymbol: text,
});

export function parsePosition(value: unknown): EnginePosition {
  const position = parseFields(value);
  // The engine identifies the product by its id, its symbol or both.
  const ProductId = position.ProductId ?? OmsService.getProduct(position.ProductSymbol)?.productId;
  if (ProductId === undefined) throw new TypeError('The position has no product');
  position.ProductSymbol ||= OmsService.getProduct(ProductId)?.symbol ?? '';
  return Object.assign(position, { ProductId });
}
