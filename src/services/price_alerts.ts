/*
 * Fetches price alerts and checks the fields of each one. Invalid alerts are left out and one
 * alert is kept per `_id`, but a list in which no alert is valid throws.
 */
import type { PriceMovementAlert } from '@/api/records/price_alerts';
import { dateOrEmpty, type Parser, recordParser, requiredNumber, requiredText } from '@/utils/parse_record';
import { parseReply } from './parse_list';
import { RestApiService } from './rest_api_service';

const parseAlert = recordParser<
  Pick<PriceMovementAlert, '_id' | 'instrumentSymbol' | 'createdAt'> & {
    /**
     * `type` is checked only for being text; the cast below then gives it the type that
     * PriceMovementAlert declares.
     */
    condition: { value: number; type: string };
  }
>({
  _id: requiredText,
  instrumentSymbol: requiredText,
  condition: recordParser<{ value: number; type: string }>({ value: requiredNumber, type: requiredText }),
  createdAt: dateOrEmpty,
}) as Parser<PriceMovementAlert>;

/** Fetches the user's price alerts. Alerts without a condition are left out. */
export const fetchPriceAlerts = async (): Promise<PriceMovementAlert[]> =>
  parseReply(await RestApiService.priceMovementAlertsApi.priceMovementAlertsGet(), parseAlert, '_id');
