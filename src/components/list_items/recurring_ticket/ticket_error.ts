/*
 * Translates the failure reason of a recurring purchase into the translation key of its message.
 * Callers get a key and not finished text, so they still have to translate it.
 */
import { RecurringPurchasesError as Reason } from '@/api/enums/recurring_purchases';
import type { TextKey } from '@/translations';

/**
 * The full Record type makes the compiler demand a text for each reason, so a new enum member
 * cannot be forgotten here. The fallback in ticketError covers values that arrive at run time
 * without being in the enum.
 */
const TEXTS: Record<Reason, TextKey> = {
  [Reason.UnknownError]: 'recurring_history:errors.unknown',
  [Reason.ExceedsDailyLimit]: 'recurring_history:errors.daily_limit',
  [Reason.NotEnoughFunds]: 'recurring_history:errors.funds',
  [Reason.SystemCanceledNoMoreMarket]: 'recurring_history:errors.no_market',
  [Reason.SelfTradingPrevention]: 'recurring_history:errors.self_trading',
  [Reason.LessThanMinimumQuantity]: 'recurring_history:errors.minimum_quantity',
  [Reason.ContainsDisabledInstrument]: 'recurring_history:errors.disabled',
  [Reason.AmountGreaterThanMaxAmount]: 'recurring_history:errors.maximum',
  [Reason.AmountLessThanMinAmount]: 'recurring_history:errors.minimum',
  [Reason.SubscriptionDeactivated]: 'recurring_history:errors.deactivated',
  [Reason.SubscriptionDeleted]: 'recurring_history:errors.deleted',
};

/** Returns the reason why a recurring purchase failed. */
export const ticketError = (reason: Reason): TextKey => TEXTS[reason] ?? 'recurring_history:errors.unknown';
