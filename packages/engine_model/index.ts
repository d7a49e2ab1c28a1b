/**
 * The trading engine's messages as typed records. Some enumerations have the same names as those of the app. To avoid
 * conflicts, import them with `import * as ApModel from 'engine_model'`.
 */
export * from './back_office';
export * from './core/ap_endpoint';
export * from './core/ap_event';
export * from './core/base_records';
export * from './core/fee_type';
export { toWire, transformResponse } from './core/record';
export { TransformApEnum } from './core/transform_ap_enum';
export * from './market_data';
export * from './orders/enumerations';
export * from './orders/messages';
export * from './orders/open_order';
export * from './orders/order';
export * from './orders/order_type_name_converter';
export * from './positions';
export * from './products';
export * from './trades';
export * from './transaction_name_converter';
export * from './transaction_reference_type';
export * from './transactions';
export * from './verification_levels';
