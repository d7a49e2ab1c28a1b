/*
 * Answers gateway calls about deposit keys, withdrawal fees and new withdrawals, based on the
 * products and networks in the world's configuration. A withdrawal first passes the two-factor
 * step, then checks of its shape, account, amount and, for crypto, address, before it reaches
 * `withdraw`. The fee quote and the withdrawal share `calculateFee`, so both follow the same
 * rules. Helpers report failure as a reason string, which becomes a refusal reply.
 */
import { BigNumber, decimal } from '@/utils/decimal';
import { getDepositKeys } from '../funds/deposit_keys';
import { withdraw } from '../funds/tickets';
import { isValidCode } from '../two_factor';
import type { GatewayArea, User, World } from '../types';
import type { ProductConfig } from '../web_config';
import { OMS_ID } from './records';

type Fields = Record<string, unknown>;

/** Networks whose withdrawal fee is a share of the amount. All other networks have a fixed fee. */
const FEE_SHARES: Record<string, string> = { Polygon: '0.002' };
const FIAT_FEE = 25;

const createRefusal = (errormsg: string) => ({ result: false, errormsg, errorcode: 100 });

/** Gateway methods for deposits and withdrawals. */
export const transfers: GatewayArea = {
  GetDepositInfo: (payload, _, world) => {
    const network = findProduct(world, payload.number('ProductId'))?.depositConfigs.find(
      (one) => one.accountProviderId === payload.number('AccountProviderId'),
    );
    if (!network || network.disabled || network.suspended)
      return createRefusal('This network takes no deposits');
    const shouldCreate = payload.text('GenerateNewKey') === 'true';
    const keys = getDepositKeys(world, payload.accountId, network, shouldCreate);
    return {
      result: true,
      errormsg: null,
      DepositInfo: JSON.stringify(keys),
    };
  },

  GetWithdrawFee: (payload, _, world) => {
    const amount = payload.decimal('Amount');
    const product = findProduct(world, payload.number('ProductId'));
    const fee = product && calculateFee(product, payload.number('AccountProviderId'), amount);
    // A free network passes this test, because a BigNumber of zero is an object and so truthy.
    // Only a missing product or network is refused.
    return fee
      ? { FeeAmount: fee.toNumber(), TicketAmount: amount.toNumber() }
      : createRefusal('Unknown network');
  },

  /**
   * Creates a withdrawal. The payload is either the withdrawal itself, or an object with a two-factor code and the
   * withdrawal as a JSON string.
   */
  CreateWithdrawTicket: ({ raw }, { user }, world) => {
    if (!user) return createRefusal('Not Authorized');
    const envelope = raw as Fields;
    // The envelope is recognised by exactly these keys in this order. Anything else counts as the
    // withdrawal itself and has to match the ticket's keys later.
    const isInEnvelope = hasKeys(envelope, ['TfaType', 'TFaCode', 'payload']);
    if (isInEnvelope && !isValidCode(user.twoFactorSecret, String(envelope.TFaCode), world.now()))
      return { TFaAuthenticated: false };
    if (
      world.config.withdrawRequire2FA &&
      !(isInEnvelope && envelope.TfaType === 'Google' && user.twoFactorOn)
    )
      return createRefusal('A two-factor code is needed');
    const problem = createWithdrawal(world, user, isInEnvelope ? parseJson(envelope.payload) : envelope);
    if (problem) return { ...createRefusal(problem), TFaAuthenticated: true };
    return { result: true, errormsg: '', TFaAuthenticated: true };
  },
};

const findProduct = (world: World, productId: unknown) =>
  world.config.products.find((one) => one.productId === productId);

/**
 * Returns undefined if a crypto product has no such network. With a share of 0.002, an amount of
 * 150 costs 0.3. Networks without a share cost their fixed fee, or zero if none is configured.
 */
function calculateFee({ type, withdrawConfigs }: ProductConfig, providerId: number, amount: BigNumber) {
  if (type === 'NationalCurrency') return new BigNumber(FIAT_FEE);
  const network = withdrawConfigs.find((one) => one.accountProviderId === providerId);
  const share = network && FEE_SHARES[network.network];
  return share ? amount.times(share).dp(8) : network && new BigNumber(network.fee ?? 0);
}

/**
 * Here and in `FIAT`, the first list holds the ticket's keys and the second those of its form.
 * Their order matters, since `hasKeys` compares the joined names.
 */
const CRYPTO = [
  ['OMSId', 'accountId', 'productId', 'amount', 'accountProviderId', 'TemplateType', 'templateForm'],
  ['UserId', 'sardineSessionKey', 'TemplateType', 'Comment', 'ExternalAddress', 'Tag'],
] as const;
const FIAT = [
  ['OMSId', 'productId', 'accountId', 'amount', 'TemplateType', 'TemplateForm'],
  [
    ...['sardineSessionKey', 'Withdraw Method', 'language', 'Comment', 'TemplateType'],
    ...['Beneficiary Name', 'Bank Name', 'Bank Account Number', 'Transit Number'],
  ],
] as const;

/** Creates a withdrawal. Returns undefined, or the reason if the withdrawal was rejected. */
function createWithdrawal(world: World, user: User, ticket: Fields): string | undefined {
  const product = findProduct(world, ticket.productId);
  const isFiat = product?.type === 'NationalCurrency';
  const [keys, formKeys] = isFiat ? FIAT : CRYPTO;
  // The two kinds of ticket spell this key differently. A missing or malformed form becomes an
  // empty object, so it fails the key check below instead of throwing.
  const form = parseJson(isFiat ? ticket.TemplateForm : ticket.templateForm);
  if (!hasKeys(ticket, keys)) return `Expected the keys ${keys.join(', ')}`;
  if (!hasKeys(form, formKeys, isFiat ? ['SWIFT Code'] : []))
    return `Expected the form's keys ${formKeys.join(', ')}`;
  const accountId = Number(ticket.accountId);
  // The lines below rely on this check for `product` to exist. Unlike the account id, the product
  // id isn't converted, so the text "5" doesn't match the number 5.
  if (ticket.OMSId !== OMS_ID || !product || !user.accountIds.includes(accountId)) return 'Not Authorized';

  // This is NaN for fiat tickets, which have no such key. Neither their fee nor their checks use
  // it.
  const providerId = Number(ticket.accountProviderId);
  const problem = isFiat ? undefined : findAddressProblem(product, providerId, ticket, form);
  const amount = decimal(String(ticket.amount));
  if (amount.dp(product.decimalPlaces).lt(amount)) return 'Invalid amount';
  const fee = calculateFee(product, providerId, amount);
  // The address problem is held back until here, so an invalid amount is reported first.
  if (problem || !fee) return problem ?? 'Unknown network';
  const { ExternalAddress, Tag } = form;
  const details = isFiat ? {} : { ExternalAddress, ...(Tag !== null && { Tag }) };
  const withdrawal = withdraw(world, { accountId, productId: product.productId, amount, fee, details, form });
  return withdrawal ? undefined : 'Not enough funds';
}

function findAddressProblem(product: ProductConfig, providerId: number, ticket: Fields, form: Fields) {
  const network = product.withdrawConfigs.find((one) => one.accountProviderId === providerId);
  if (network?.type !== 'TO_EXTERNAL_WALLET' || network.disabled || network.suspended)
    return 'This network takes no withdrawals';
  const { withdrawTemplateType: type = 'DefaultWithdrawTemplate', addressValidatorRegex: pattern } = network;
  // With the default template, the ticket and the form must both name the product's symbol, for
  // example `BTC`.
  const template = type === 'DefaultWithdrawTemplate' ? product.symbol : type;
  if (ticket.TemplateType !== template || form.TemplateType !== template) return 'Unknown template';
  // The pattern loses its first and last character, so `/^r[a-z]+$/` is tested as `^r[a-z]+$`.
  // Without a pattern, an address only has to be non-empty.
  if (
    !form.ExternalAddress ||
    (pattern && !new RegExp(pattern.slice(1, -1)).test(String(form.ExternalAddress)))
  )
    return 'Invalid address';
  if (network.templateForm === 'ADDRESS_AND_DESTINATION_TAG' && form.Tag === null)
    return 'A destination tag is needed';
  return undefined;
}

/**
 * Returns true if a record contains all `keys` in the same order, and no unknown keys. Keys in `optional` can be
 * missing or be at any position.
 */
const hasKeys = (record: Fields, keys: readonly string[], optional: string[] = []) =>
  Object.keys(record)
    .filter((key) => !optional.includes(key))
    .join() === keys.join();

/**
 * Invalid JSON and the JSON value `null` both give an empty object, so callers can list its keys
 * right away. A missing value arrives as the text "undefined", which is invalid JSON too.
 */
function parseJson(text: unknown): Fields {
  try {
    return JSON.parse(String(text)) ?? {};
  } catch {
    return {};
  }
}
