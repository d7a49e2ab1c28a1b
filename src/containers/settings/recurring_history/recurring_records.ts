import { RecurringPurchasesIntervalType } from '@/api/enums/recurring_purchases';
import type {
  KnownSubscription,
  RecurringInterval,
  RecurringTicketRecord,
} from '@/api/records/recurring_purchases';
import { parsePart } from '@/services/parse_list';
import { number, recordParser, required, requiredNumber, requiredText, text } from '@/utils/parse_record';

const TYPES = Object.values(RecurringPurchasesIntervalType);

const parseInterval = recordParser<RecurringInterval>({
  type: required((value) => TYPES.find((type) => type === value)),
  time: requiredNumber,
  period: number,
});

const parseItem = recordParser<KnownSubscription['items'][number]>({
  instrumentId: requiredNumber,
  percent: requiredNumber,
});

/**
 * Parses the assets of a recurring purchase. Throws if one is invalid, because a skipped asset would be deleted when
 * the user saves the purchase.
 */
const parseItems = (value: unknown) => (value as unknown[]).map(parseItem);

/**
 * Parses a recurring purchase. Only the id is required, so that the user can stop a purchase even if its other data is
 * incomplete.
 */
export const parseSubscription = recordParser<KnownSubscription>({
  _id: requiredText,
  name: text,
  active: (value) => (typeof value === 'boolean' ? value : undefined),
  amount: number,
  interval: parsePart(parseInterval),
  items: (value) => parsePart(parseItems)(value) ?? [],
});

/** Parses a completed recurring purchase. */
export const parseTicket = recordParser<
  RecurringTicketRecord,
  '_id' | 'instrumentId' | 'amount' | 'price' | 'quantity'
>({
  _id: requiredText,
  instrumentId: requiredNumber,
  amount: number,
  price: number,
  quantity: number,
});
