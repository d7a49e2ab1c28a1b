/*
 * Lists the codes of price alerts: the condition that triggers one, how often it notifies, and its
 * current state.
 */
import { type CodeOf, enumeration } from 'domain_vocabulary/enumeration';

/**
 * Price, ask, bid, movement and daily movement each have two opposite codes. Add new conditions in
 * pairs if both directions apply.
 */
export const PriceMovementConditionType = enumeration([
  'PRICE_LESS_THAN',
  'PRICE_GREATER_THAN',
  'ASK_LESS_THAN',
  'ASK_GREATER_THAN',
  'BID_LESS_THAN',
  'BID_GREATER_THAN',
  'MOVING_UP_PERCENT',
  'MOVING_DOWN_PERCENT',
  'DAILY_MOVING_UP_PERCENT',
  'DAILY_MOVING_DOWN_PERCENT',
]);
export type PriceMovementConditionType = CodeOf<typeof PriceMovementConditionType>;

export const PriceMovementAlertNotificationType = enumeration(['ONLY_ONCE', 'EVERY_TIME']);
export type PriceMovementAlertNotificationType = CodeOf<typeof PriceMovementAlertNotificationType>;

export const PriceMovementAlertNotificationStatus = enumeration(['WORKING', 'PAUSED', 'COMPLETED']);
export type PriceMovementAlertNotificationStatus = CodeOf<typeof PriceMovementAlertNotificationStatus>;
