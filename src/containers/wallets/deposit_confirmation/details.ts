import { FiatDepositMethod } from '@/api/enums/funding';
import type { ProductConfig } from '@/config/web_config';
import { i18n, type TextKey } from '@/translations';
import type { PayMethod } from '../fiat/pay_methods';
import { getPayeeDetail, INTERAC_NAME, SECURITY_QUESTION } from './payee';

/** A payment detail that the user enters in their banking app. */
export type Detail = {
  label: TextKey;
  value: string;
  isHalf?: boolean;
  /** Reason why this payment detail is important. */
  importance?: TextKey;
  isMemo?: boolean;
};

/**
 * Data that identifies the customer who made a deposit: the reference code, and the answer to the e-Transfer's security
 * question.
 */
type DepositReference = { code: string; answer: string };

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

/**
 * Returns the payment methods for deposits in a currency. Omits a method if this build lacks any of its payment
 * details.
 */
export const getDepositMethods = (currency: Currency) =>
  METHODS.filter(
    ({ code }) =>
      !(code === Interac && currency.symbol === 'USD') &&
      getPaymentDetails(code, currency, { code: '-', answer: '-' }).every(({ value }) => value),
  );

export const getPaymentDetails = (
  method: FiatDepositMethod,
  currency: Currency,
  reference: DepositReference,
) => (method === Interac ? interacDetails(reference) : wireDetails(currency, reference));

const interacDetails = ({ code, answer }: DepositReference): Detail[] => [
  { label: 'deposit:name', value: INTERAC_NAME },
  { label: 'deposit:email', value: getPayeeDetail('PAYEE_INTERAC_EMAIL') },
  {
    label: 'deposit:unique_message_code',
    value: code,
    importance: 'deposit:important_label_description',
  },
  { label: 'deposit:security_question', value: SECURITY_QUESTION },
  { label: 'deposit:security_answer', value: answer },
];

const wireDetails = ({ symbol }: Currency, { code }: DepositReference): Detail[] => [
  { label: 'deposit:beneficiary_bank_name', value: getPayeeDetail('PAYEE_BANK_NAME'), isHalf: true },
  { label: 'deposit:institution_number', value: getPayeeDetail('PAYEE_INSTITUTION_NUMBER'), isHalf: true },
  { label: 'deposit:transit_number', value: getPayeeDetail('PAYEE_TRANSIT_NUMBER'), isHalf: true },
  { label: 'deposit:swift_code', value: getPayeeDetail('PAYEE_SWIFT_CODE'), isHalf: true },
  { label: 'deposit:bank_address_title', value: i18n.t('deposit:bank_address') },
  { label: 'deposit:beneficiary_name', value: i18n.t('common:qova_fullname') },
  { label: 'deposit:beneficiary_address', value: i18n.t('common:qova_address') },
  {
    label: 'deposit:account_number',
    value: getPayeeDetail(symbol === 'CAD' ? 'PAYEE_ACCOUNT_CAD' : 'PAYEE_ACCOUNT_OTHER'),
  },
  { label: 'deposit:memo', value: code, isMemo: true },
];
