import type { RecurringInstrumentConfig } from '@/api/records/recurring_purchases';
import type { InstrumentConfig } from '@/config/web_config';
import { number, numberOrZero, recordParser, required } from '@/utils/parse_record';
import { OmsService } from '../oms_service';
import { parseReply } from '../parse_list';
import { RestApiService } from '../rest_api_service';

/** What can be bought regularly, with its limits in CAD. */
export type RecurringInstrument = InstrumentConfig & RecurringInstrumentConfig;

const parseInstrument = recordParser<RecurringInstrumentConfig>({
  instrumentId: required(number),
  minAmount: numberOrZero,
  maxAmount: (value) => number(value) ?? Number.POSITIVE_INFINITY,
});

/** What the back end opens to recurring purchases; a limit that it doesn't tell is its own to keep. */
export const fetchRecurringInstruments = async (): Promise<RecurringInstrumentConfig[]> => {
  const { recurringPurchasesApi } = RestApiService;
  const reply = await recurringPurchasesApi.recurringPurchasesGetInstrumentConfigs();
  return parseReply(reply, parseInstrument, 'instrumentId');
};

/** Leaves out what isn't configured: it could be neither named nor priced. */
export const recurringInstruments = (open: readonly RecurringInstrumentConfig[]): RecurringInstrument[] =>
  open.flatMap((config) => {
    const instrument = OmsService.getInstrument(config.instrumentId);
    return instrument && OmsService.isConfigured(config.instrumentId) ? [{ ...instrument, ...config }] : [];
  });

/** An asset can be bought regularly in any of its markets. */
export const isRecurring = (productId: number, open: readonly RecurringInstrumentConfig[]) =>
  recurringInstruments(open).some(({ product1Id }) => product1Id === productId);
