/*
 * Declares the replies and requests for orders, where replies get renamed fields and most requests
 * have an empty table, so their keys are sent exactly as the caller wrote them.
 */
import { ApResponseBase } from '../core/base_records';
import { number, text } from '../core/fields';
import { record } from '../core/record';

/**
 * The amount arrives under "OrderFee", so `{ ProductId: 1, OrderFee: 0.5 }` becomes `{ productId:
 * 1, fee: 0.5 }`.
 */
export class OrderFee extends record({
  productId: number('ProductId'),
  fee: number('OrderFee'),
}) {}

export class SendOrderResponse extends record({
  ...ApResponseBase.fields,
  status: text('status'), // Result of the request: "Accepted" or "Rejected".
  orderId: number('OrderId'),
}) {}

export class CancelOrderResponse extends record({
  ...ApResponseBase.fields,
}) {}

export class SendOrderRequest extends record({}) {}

export class CancelOrderRequest extends record({}) {}

export class CancelReplaceOrderRequest extends record({}) {}

export class GetOrderFeeRequest extends record({}) {}

export class GetOpenOrdersRequest extends record({}) {}

export class GetOrderHistoryRequest extends record({}) {}

export class GetOrderStatusRequest extends record({
  omsId: number('OMSId'),
}) {}
