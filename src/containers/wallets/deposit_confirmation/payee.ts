import { settings } from '@/platform/settings';

/** Placeholders for development builds without payment details. Customers must never see them. */
const EXAMPLES = {
  PAYEE_INTERAC_EMAIL: 'deposits@payee.example',
  PAYEE_BANK_NAME: 'Example Bank',
  PAYEE_INSTITUTION_NUMBER: '000',
  PAYEE_TRANSIT_NUMBER: '00000',
  PAYEE_SWIFT_CODE: 'EXAMPLEXXXX',
  PAYEE_ACCOUNT_CAD: '00000000001',
  PAYEE_ACCOUNT_OTHER: '00000000002',
};

export const INTERAC_NAME = 'QOVA PAYMENT';
export const SECURITY_QUESTION = 'WHY QOVA?';

/** Returns a payment detail of the exchange's own account, or an empty string if the build doesn't define it. */
export const getPayeeDetail = (detail: keyof typeof EXAMPLES): string =>
  settings[detail] || (settings.APP_ENV === 'stage' ? EXAMPLES[detail] : '');
