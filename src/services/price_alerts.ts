import type { PriceMovementAlert } from '@/api/records/price_alerts';
import { dateOrEmpty, needed, neededText, number, type Read, recordReader } from '@/utils/read_record';
import { readReply } from './read_list';
import { RestApiService } from './rest_api_service';

const readAlert = recordReader<
  Pick<PriceMovementAlert, '_id' | 'instrumentSymbol' | 'createdAt'> & {
    condition: { value: number; type: string };
  }
>({
  _id: neededText,
  instrumentSymbol: neededText,
  condition: recordReader<{ value: number; type: string }>({ value: needed(number), type: neededText }),
  createdAt: dateOrEmpty,
}) as Read<PriceMovementAlert>;

/** The person's price alerts, without those that don't say what they wait for. */
export const readPriceAlerts = async (): Promise<PriceMovementAlert[]> =>
  readReply(await RestApiService.priceMovementAlertsApi.priceMovementAlertsGet(), readAlert, '_id');
