import { RecurringPurchasesIntervalType } from '@/api/enums/recurring_purchases';
import type {
  KnownSubscription,
  RecurringInterval,
  RecurringTicketRecord,
} from '@/api/records/recurring_purchases';
import { readPart } from '@/services/read_list';
import { needed, neededText, number, recordReader, text } from '@/utils/read_record';

const TYPES = Object.values(RecurringPurchasesIntervalType);

const readInterval = recordReader<RecurringInterval>({
  type: needed((value) => TYPES.find((type) => type === value)),
  time: needed(number),
  period: number,
});

const readItem = recordReader<KnownSubscription['items'][number]>({
  instrumentId: needed(number),
  percent: needed(number),
});

/**
 * Rejects the whole list if one item is invalid. Otherwise, the missing item would be deleted when the user edits the
 * purchase.
 */
const readItems = (value: unknown) => (value as unknown[]).map(readItem);

/**
 * Parses a recurring purchase. Accepts it if it has at least an ID: it spends money, and the ID is enough to stop it.
 */
export const readSubscription = recordReader<KnownSubscription>({
  _id: neededText,
  name: text,
  active: (value) => (typeof value === 'boolean' ? value : undefined),
  amount: number,
  interval: readPart(readInterval),
  items: (value) => readPart(readItems)(value) ?? [],
});

/** Parses a completed recurring purchase. */
export const readTicket = recordReader<
  RecurringTicketRecord,
  '_id' | 'instrumentId' | 'amount' | 'price' | 'quantity'
>({
  _id: neededText,
  instrumentId: needed(number),
  amount: number,
  price: number,
  quantity: number,
});
