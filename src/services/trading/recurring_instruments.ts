import type { RecurringInstrumentConfig } from '@/api/records/recurring_purchases';
import type { InstrumentConfig } from '@/config/web_config';
import { OmsService } from '../oms_service';

/** What can be bought regularly, with its limits in CAD. */
export type RecurringInstrument = InstrumentConfig & RecurringInstrumentConfig;

/** Leaves out what isn't configured: it could be neither named nor priced. */
export const recurringInstruments = (open: readonly RecurringInstrumentConfig[]): RecurringInstrument[] =>
  open.flatMap((config) => {
    const instrument = OmsService.getInstrument(config.instrumentId);
    return instrument && OmsService.isConfigured(config.instrumentId) ? [{ ...instrument, ...config }] : [];
  });

/** An asset can be bought regularly in any of its markets. */
export const isRecurring = (productId: number, open: readonly RecurringInstrumentConfig[]) =>
  recurringInstruments(open).some(({ product1Id }) => product1Id === productId);
