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

/** What is bought, for how much and when; a new one has no period yet. */
export type RecurringDraft = Omit<LocalSchedule, 'type'> & {
  type?: Type;
  productId?: number;
  /** What a stored one buys, maybe several assets, until one is chosen in its place. */
  items?: RecurringSubscriptionRequest['items'];
  /** In CAD. */
  amount: string;
};

/** Down to a whole step; its last minute belongs to the next one. */
export const roundDate = (date: Dayjs, unit: 'minute', step: number): Dayjs =>
  date.set(unit, Math.floor((date.get(unit) + 1) / step) * step);

/** Purchases begin every half hour. */
export function timeOf(date?: Date): number {
  const rounded = roundDate(dayjs(date), 'minute', 30);
  return rounded.hour() * 60 + rounded.minute();
}

export const recurringDraft = ({
  productId,
  amount,
  interval,
  items,
}: NonNullable<Stored> = {}): RecurringDraft => ({
  productId: productId ?? OmsService.productsArray[0]?.productId,
  items,
  amount: toFixed(amount),
  time: timeOf(),
  ...(interval && toSchedule(interval)),
});

export function isComplete({ amount, type, weekday, day }: RecurringDraft): boolean {
  const isPlanned = type === Type.Weekly ? !!weekday : type === Type.Monthly ? !!day : !!type;
  return isPlanned && decimal(amount).gt(0);
}

export function limitProblem(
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

/** All that is bought. */
export const chosenProducts = ({ productId, items }: RecurringDraft): (ProductConfig | undefined)[] =>
  items?.map(({ instrumentId }) => OmsService.getInstrumentProducts(instrumentId)[0]) ?? [
    OmsService.getProduct(productId),
  ];

const SCHEDULE = ['type', 'weekday', 'day', 'time'] as const;

/** Of what is stored the back end takes back these fields; it adds others. */
const sentInterval = ({ type, time, period }: RecurringInterval): RecurringInterval => ({
  type,
  time,
  period,
});
const sentItems = (items: RecurringSubscriptionRequest['items']) =>
  items.map(({ instrumentId, percent }) => ({ instrumentId, percent }));

/** As the app names them: "BTC, 100 CAD, 01-12-2027 09:30:00". Any other name the person chose elsewhere. */
const OWN_NAME = /^\S+, \S+ CAD, \d\d-\d\d-\d{4} \d\d:\d\d:\d\d$/;

/** What the person left alone goes back as it is stored: it may hold more than the form shows. */
export function recurringRequest(
  draft: RecurringDraft & { type: Type },
  { instrumentId, product1Symbol }: RecurringInstrument,
  { stored, opened }: { stored: Stored; opened: RecurringDraft },
): RecurringSubscriptionRequest {
  const isSameTime = SCHEDULE.every((part) => draft[part] === opened[part]);
  const ownName = `${product1Symbol}, ${draft.amount} CAD, ${dayjs().format(DATE_FORMATS.TRADE)}`;
  return {
    name: stored?.name && !OWN_NAME.test(stored.name) ? stored.name : ownName,
    amount: decimal(draft.amount).toNumber(),
    interval: isSameTime && stored?.interval ? sentInterval(stored.interval) : toInterval(draft),
    items: draft.items ? sentItems(draft.items) : [{ instrumentId, percent: 100 }],
  };
}
