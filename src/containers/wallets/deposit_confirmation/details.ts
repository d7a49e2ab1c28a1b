import { FiatDepositMethod } from '@/api/enums/funding';
import type { ProductConfig } from '@/config/web_config';
import { i18n, type TextKey } from '@/translations';
import type { PayMethod } from '../fiat/pay_methods';
import { INTERAC_NAME, payee, SECURITY_QUESTION } from './payee';

/** One thing to type into the app of one's bank. */
export type Detail = {
  label: TextKey;
  value: string;
  isHalf?: boolean;
  /** Why it matters. */
  importance?: TextKey;
  isMemo?: boolean;
};

/** What tells whose a deposit is. */
export type Marks = { code: string; answer: string };

const { Interac, Wire } = FiatDepositMethod;

const METHODS: PayMethod<FiatDepositMethod>[] = [
  {
    code: Interac,
    title: 'deposit:interac',
    duration: 'deposit:interac_duration',
    limit: 'deposit:no_limits',
    image: 'interact',
  },
  {
    code: Wire,
    title: 'deposit:wire',
    duration: 'deposit:wire_duration',
    limit: 'deposit:no_limits',
    image: 'wire',
  },
];

type Currency = Pick<ProductConfig, 'symbol'>;

/** The ways to pay in. One of which this build lacks a detail would lead nowhere. */
export const methodsFor = (currency: Currency) =>
  METHODS.filter(
    ({ code }) =>
      !(code === Interac && currency.symbol === 'USD') &&
      detailsOf(code, currency, { code: '-', answer: '-' }).every(({ value }) => value),
  );

export const detailsOf = (method: FiatDepositMethod, currency: Currency, marks: Marks) =>
  method === Interac ? interacDetails(marks) : wireDetails(currency, marks);

const interacDetails = ({ code, answer }: Marks): Detail[] => [
  { label: 'deposit:name', value: INTERAC_NAME },
  { label: 'deposit:email', value: payee('PAYEE_INTERAC_EMAIL') },
  {
    label: 'deposit:unique_message_code',
    value: code,
    importance: 'deposit:important_label_description',
  },
  { label: 'deposit:security_question', value: SECURITY_QUESTION },
  { label: 'deposit:security_answer', value: answer },
];

const wireDetails = ({ symbol }: Currency, { code }: Marks): Detail[] => [
  { label: 'deposit:beneficiary_bank_name', value: payee('PAYEE_BANK_NAME'), isHalf: true },
  { label: 'deposit:institution_number', value: payee('PAYEE_INSTITUTION_NUMBER'), isHalf: true },
  { label: 'deposit:transit_number', value: payee('PAYEE_TRANSIT_NUMBER'), isHalf: true },
  { label: 'deposit:swift_code', value: payee('PAYEE_SWIFT_CODE'), isHalf: true },
  { label: 'deposit:bank_address_title', value: i18n.t('deposit:bank_address') },
  { label: 'deposit:beneficiary_name', value: i18n.t('common:qova_fullname') },
  { label: 'deposit:beneficiary_address', value: i18n.t('common:qova_address') },
  {
    label: 'deposit:account_number',
    value: payee(symbol === 'CAD' ? 'PAYEE_ACCOUNT_CAD' : 'PAYEE_ACCOUNT_OTHER'),
  },
  { label: 'deposit:memo', value: code, isMemo: true },
];
