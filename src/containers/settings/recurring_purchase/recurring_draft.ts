import dayjs, { type Dayjs } from 'dayjs';
import { RecurringPurchaseIntervalType as Type } from '@/api/enums/recurring_purchases';
import type { RecurringInterval, RecurringSubscriptionRequest } from '@/api/records/recurring_purchases';
import { DATE_FORMATS } from '@/config/date_formats';
import type { ProductConfig } from '@/config/web_config';
import type { RouteParams } from '@/navigation/routes/route_params';
import { OmsService } from '@/services/oms_service';
import { type LocalSchedule, toInterval, toSchedule } from '@/services/recurring_schedule';
import { toFixed } from '@/services/trading/decimals';
import type { RecurringInstrument } from '@/services/trading/recurring_instruments';
import { type AnyText, i18n, phrase } from '@/translations';
import { amountText, CAD } from '@/utils/amount_text';
import { decimal } from '@/utils/decimal';

type Stored = RouteParams['RecurringPurchase'];

/**
 * Values of the recurring purchase form. `type` tells whether the purchase is daily, weekly or monthly. It is undefined
 * until the user has chosen one of these.
 */
export type RecurringDraft = Omit<LocalSchedule, 'type'> & {
  type?: Type;
  productId?: number;
  /**
   * Assets of a stored recurring purchase, with their percentages. Undefined if the user has chosen a single asset
   * (`productId`).
   */
  items?: RecurringSubscriptionRequest['items'];
  /** Amount of each purchase in CAD. */
  amount: string;
};

/**
 * Rounds a date down to a multiple of `step`. Only the last minute before the next multiple is rounded up. With a step
 * of 30 minutes, 10:28 becomes 10:00 and 10:29 becomes 10:30.
 */
export const roundDate = (date: Dayjs, unit: 'minute', step: number): Dayjs =>
  date.set(unit, Math.floor((date.get(unit) + 1) / step) * step);

/**
 * Returns the time in minutes since midnight, rounded to a full or half hour, because recurring purchases start only at
 * these times.
 */
export function roundToHalfHour(date?: Date): number {
  const rounded = roundDate(dayjs(date), 'minute', 30);
  return rounded.hour() * 60 + rounded.minute();
}

export const createRecurringDraft = ({
  productId,
  amount,
  interval,
  items,
}: NonNullable<Stored> = {}): RecurringDraft => ({
  productId: productId ?? OmsService.productsArray[0]?.productId,
  items,
  amount: toFixed(amount),
  time: roundToHalfHour(),
  ...(interval && toSchedule(interval)),
});

export function isComplete({ amount, type, weekday, day }: RecurringDraft): boolean {
  const isPlanned = type === Type.Weekly ? !!weekday : type === Type.Monthly ? !!day : !!type;
  return isPlanned && decimal(amount).gt(0);
}

export function getLimitProblem(
  { amount }: RecurringDraft,
  { minAmount, maxAmount }: RecurringInstrument,
): AnyText {
  if (decimal(amount).lt(minAmount))
    return phrase(i18n.t('recurring_purchase:minimum', { amount: amountText(minAmount, CAD) }));
  if (decimal(amount).gt(maxAmount))
    return phrase(i18n.t('recurring_purchase:maximum', { amount: amountText(maxAmount, CAD) }));
  return '';
}

export const chooseAsset = (productId: number): Partial<RecurringDraft> => ({ productId, items: undefined });

/**
 * Returns the products that the recurring purchase buys. Contains undefined for a product that is missing from the
 * exchange's configuration.
 */
export const getChosenProducts = ({ productId, items }: RecurringDraft): (ProductConfig | undefined)[] =>
  items?.map(({ instrumentId }) => OmsService.getInstrumentProducts(instrumentId)[0]) ?? [
    OmsService.getProduct(productId),
  ];

const SCHEDULE = ['type', 'weekday', 'day', 'time'] as const;

/** Removes fields that the back end adds to stored records but doesn't accept in requests. */
const pickIntervalFields = ({ type, time, period }: RecurringInterval): RecurringInterval => ({
  type,
  time,
  period,
});
const pickItemFields = (items: RecurringSubscriptionRequest['items']) =>
  items.map(({ instrumentId, percent }) => ({ instrumentId, percent }));

/**
 * Matches names that the app generates for recurring purchases, such as "BTC, 100 CAD, 01-12-2027 09:30:00". All other
 * names were entered by the user on the website, so the app keeps them.
 */
const GENERATED_NAME = /^\S+, \S+ CAD, \d\d-\d\d-\d{4} \d\d:\d\d:\d\d$/;

/**
 * Creates the request for saving a recurring purchase. Sends unchanged values exactly as they are stored, because they
 * can contain details that the form doesn't show.
 */
export function createRecurringRequest(
  draft: RecurringDraft & { type: Type },
  { instrumentId, product1Symbol }: RecurringInstrument,
  { stored, opened }: { stored: Stored; opened: RecurringDraft },
): RecurringSubscriptionRequest {
  const isSameTime = SCHEDULE.every((part) => draft[part] === opened[part]);
  const generatedName = `${product1Symbol}, ${draft.amount} CAD, ${dayjs().format(DATE_FORMATS.TRADE)}`;
  return {
    name: stored?.name && !GENERATED_NAME.test(stored.name) ? stored.name : generatedName,
    amount: decimal(draft.amount).toNumber(),
    interval: isSameTime && stored?.interval ? pickIntervalFields(stored.interval) : toInterval(draft),
    items: draft.items ? pickItemFields(draft.items) : [{ instrumentId, percent: 100 }],
  };
}
