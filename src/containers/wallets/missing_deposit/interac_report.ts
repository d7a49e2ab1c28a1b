import type { MissingInteracDepositReport } from '@/api/records/missing_deposits';
import { getEmailValidationError, getInteracCodeError } from '@/services/validators';
import { decimal } from '@/utils/decimal';

export const EMPTY_INTERAC_REPORT = { name: '', email: '', amount: '', code: '' };

/**
 * Returns the report for the back end. Undefined until the form is complete and valid. Removes the spaces that pasted
 * or suggested text may have at both ends.
 */
export function buildInteracReport(
  entered: typeof EMPTY_INTERAC_REPORT,
): MissingInteracDepositReport | undefined {
  const [name, email, code] = [entered.name.trim(), entered.email.trim(), entered.code.trim()];
  const sum = decimal(entered.amount);
  if (!name || !sum.gt(0)) return undefined;
  if (getEmailValidationError(email) || getInteracCodeError(code)) return undefined;
  return { amount: sum.toNumber(), code, email, name };
}
