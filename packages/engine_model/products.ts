/*
 * Describes a product and the request for a single product by its ID. It also passes on
 * `ProductType`, but `Product.type` is a plain text field without an enum transform.
 */
import { OmsOption } from './core/base_records';
import { boolean, number, text } from './core/fields';
import { record } from './core/record';

export { ProductType } from 'domain_vocabulary/wallet';

export class Product extends record({
  omsId: number('OMSId'),
  productId: number('ProductId'),
  product: text('Product'),
  fullName: text('ProductFullName'),
  type: text('ProductType'), // Kind of product, for example "NationalCurrency".
  decimalPlaces: number('DecimalPlaces'),
  tickSize: number('TickSize'),
  noFees: boolean('NoFees'),
  isDisabled: boolean('IsDisabled'),
}) {}

export class GetProductRequest extends record({
  ...OmsOption.fields,
  productId: number('ProductId'),
}) {}
