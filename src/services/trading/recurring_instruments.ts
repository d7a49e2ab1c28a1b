import type { RecurringInstrumentConfig } from '@/api/records/recurring_purchases';
import type { InstrumentConfig } from '@/config/web_config';
import { number, numberOrZero, recordParser, requiredNumber } from '@/utils/parse_record';
import { OmsService } from '../oms_service';
import { parseReply } from '../parse_list';
import { RestApiService } from '../rest_api_service';

/** An instrument that is available for recurring purchases, with its limits in CAD. */
export type RecurringInstrument = InstrumentConfig & RecurringInstrumentConfig;

const parseInstrument = recordParser<RecurringInstrumentConfig>({
  instrumentId: requiredNumber,
  minAmount: numberOrZero,
  maxAmount: (value) => number(value) ?? Number.POSITIVE_INFINITY,
});

/**
 * Fetches the instruments that are available for recurring purchases. If the back end sends no maximum amount, the app
 * doesn't limit the amount, but the back end may still refuse a large one.
 */
export const fetchRecurringInstruments = async (): Promise<RecurringInstrumentConfig[]> => {
  const { recurringPurchasesApi } = RestApiService;
  const reply = await recurringPurchasesApi.recurringPurchasesGetInstrumentConfigs();
  return parseReply(reply, parseInstrument, 'instrumentId');
};

/**
 * Returns the instruments that are available for recurring purchases, with their names and other settings from the
 * exchange's web configuration. Leaves out instruments without these settings, because the app can't show a name or a
 * price for them.
 */
export const recurringInstruments = (configs: readonly RecurringInstrumentConfig[]): RecurringInstrument[] =>
  configs.flatMap((config) => {
    const instrument = OmsService.getInstrument(config.instrumentId);
    return instrument && OmsService.isConfigured(config.instrumentId) ? [{ ...instrument, ...config }] : [];
  });

/** Returns true if a product is available for recurring purchases in at least one of its markets. */
export const isRecurring = (productId: number, configs: readonly RecurringInstrumentConfig[]) =>
  recurringInstruments(configs).some(({ product1Id }) => product1Id === productId);
