/*
 * Turns an `OrderType` value into its label by passing the enum to `memberLabel`.
 */
import { memberLabel } from '../core/member_label';
import { OrderType } from './enumerations';

export const OrderTypeNameConverter = {
  convert: (type: OrderType) => memberLabel(OrderType, type),
};
