import { PriceMovementConditionType as Type } from '@/api/enums/price_alerts';
import { decimalOrZero } from '@/utils/decimal';
import { formatNumber } from '../../text/number_text_format';

const IN_PERCENT: string[] = [
  Type.MovingUpPercent,
  Type.MovingDownPercent,
  Type.DailyMovingUpPercent,
  Type.DailyMovingDownPercent,
];

export const isInPercent = (type: string) => IN_PERCENT.includes(type);

/**
 * Describes the condition of a price alert. Small prices keep all their decimals, so that 0.001 isn't shown as 0.00.
 */
export function conditionText(label: string, type: string, value: number) {
  const amount = formatNumber(value, { decimalScale: Math.max(2, decimalOrZero(value).dp() ?? 0) });
  return isInPercent(type) ? `${label} ${amount}%` : `${label} $${amount}`;
}
