// The trading engine's messages as typed records: market data, orders, positions, trades, transactions, products.
// Accounts, funding and the rest, which no screen reads, stand apart in `engine_model/back_office`.
// Some enumerations have namesakes in the app; `import * as ApModel from 'engine_model'` tells them apart.
export * from './core/ap_endpoint';
export * from './core/ap_event';
export * from './core/base_records';
export * from './core/fee_type';
export { fromWire, toWire } from './core/record';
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
