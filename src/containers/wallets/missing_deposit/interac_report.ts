import type { MissingInteracDepositReport } from '@/api/records/missing_deposits';
import { getEmailValidationError, getInteracCodeError } from '@/services/validators';
import { decimal } from '@/utils/decimal';

export const EMPTY_INTERAC_REPORT = { name: '', email: '', amount: '', code: '' };

/**
 * What is sent to the back end; nothing until all of it is there and right. Blanks at the ends come with pasted and
 * suggested texts, and count for nothing.
 */
export function interacReport(entered: typeof EMPTY_INTERAC_REPORT): MissingInteracDepositReport | undefined {
  const [name, email, code] = [entered.name.trim(), entered.email.trim(), entered.code.trim()];
  const sum = decimal(entered.amount);
  if (!name || !sum.gt(0)) return undefined;
  if (getEmailValidationError(email) || getInteracCodeError(code)) return undefined;
  return { amount: sum.toNumber(), code, email, name };
}
