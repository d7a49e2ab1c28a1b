import { PriceMovementConditionType as Type } from '@/api/enums/price_alerts';
import type { TextKey } from '@/translations';

/** Conditions of price alerts, in the order in which they are offered to the user. */
export const CONDITION_TYPES: { textKey: TextKey; enum: Type }[] = [
  { textKey: 'alerts:price_less_than', enum: Type.PriceLessThan },
  { textKey: 'alerts:price_greater_than', enum: Type.PriceGreaterThan },
  { textKey: 'alerts:ask_less_than', enum: Type.AskLessThan },
  { textKey: 'alerts:ask_greater_than', enum: Type.AskGreaterThan },
  { textKey: 'alerts:bid_less_than', enum: Type.BidLessThan },
  { textKey: 'alerts:bid_greater_than', enum: Type.BidGreaterThan },
  { textKey: 'alerts:percent_moving_up', enum: Type.MovingUpPercent },
  { textKey: 'alerts:percent_moving_down', enum: Type.MovingDownPercent },
  { textKey: 'alerts:daily_percent_moving_up', enum: Type.DailyMovingUpPercent },
  { textKey: 'alerts:daily_percent_moving_down', enum: Type.DailyMovingDownPercent },
];
