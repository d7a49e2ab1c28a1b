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

/** All or none: whoever changes the purchase would leave out the rest. */
const readItems = (value: unknown) => (value as unknown[]).map(readItem);

/** Whatever else is missing: it spends money, and by its id it can be ended. */
export const readSubscription = recordReader<KnownSubscription>({
  _id: neededText,
  name: text,
  active: (value) => (typeof value === 'boolean' ? value : undefined),
  amount: number,
  interval: readPart(readInterval),
  items: (value) => readPart(readItems)(value) ?? [],
});

/** One purchase, which is over. */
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
