import { settings } from '@/platform/settings';

/** Nobody's. They stand in where a development build names no payee; no customer may ever read them. */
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

/** Where customers send deposits; empty for what the build doesn't know. */
export const payee = (detail: keyof typeof EXAMPLES): string =>
  settings[detail] || (settings.APP_ENV === 'stage' ? EXAMPLES[detail] : '');
