import { RecurringPurchasesIntervalType } from '@/api/enums/recurring_purchases';
import type {
  KnownSubscription,
  RecurringInterval,
  RecurringTicketRecord,
} from '@/api/records/recurring_purchases';
import { number, recordParser, required, requiredNumber, requiredText, text } from '@/utils/parse_record';
import { parsePart, parseReply } from './parse_list';
import { RestApiService } from './rest_api_service';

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
const parseSubscription = recordParser<KnownSubscription>({
  _id: requiredText,
  name: text,
  active: (value) => (typeof value === 'boolean' ? value : undefined),
  amount: number,
  interval: parsePart(parseInterval),
  items: (value) => parsePart(parseItems)(value) ?? [],
});

/** Fetches the account's recurring purchases. */
export const fetchSubscriptions = async (accountId: number): Promise<KnownSubscription[]> => {
  const { recurringPurchasesApi } = RestApiService;
  const reply = await recurringPurchasesApi.recurringPurchasesGetSubscriptions(accountId);
  return parseReply(reply, parseSubscription, '_id');
};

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
