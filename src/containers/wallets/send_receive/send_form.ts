import { QOVA_CONFIG } from '@/config/qova_config';
import type { ProductConfig, WithdrawProviderConfig } from '@/config/web_config';
import { addressProblem, isTagMissing, tagFor, tagName } from '@/services/trading/crypto_address_check';
import { type AmountLimits, canConfirmAmount } from '@/shared/money/amount_entry/amount_rules';
import { i18n } from '@/translations';
import { BigNumber, decimal, decimalOrZero } from '@/utils/decimal';

/** The user's input for a withdrawal. `address` has no spaces at either end. */
export type SendForm = { amount: string; address: string; tag: string; hasNoTag: boolean };

export const EMPTY_FORM: SendForm = { amount: '', address: '', tag: '', hasNoTag: false };

/** The network's fee for withdrawing the entered amount. */
export type NetworkFee = {
  /** Amount of the fee. Undefined until the fee has loaded, and if it couldn't be loaded. */
  amount?: BigNumber.Value;
  isLoading: boolean;
};

/**
 * Returns the limits for the amount of a withdrawal. The highest possible amount is the available balance minus the
 * fee, because the fee is charged in addition to the amount.
 */
export function getSendLimits(
  decimals: number,
  available?: BigNumber.Value,
  fee?: BigNumber.Value,
): AmountLimits {
  if (available === undefined) return { decimals };
  const left = decimalOrZero(available).minus(decimalOrZero(fee));
  return { decimals, available: BigNumber.max(left, 0) };
}

/** Returns the amount that remains after deduction of the withdrawal fee. */
export function subtractFee(gross: string, fee: BigNumber.Value | undefined, decimals: number): string {
  const net = decimalOrZero(gross).minus(decimalOrZero(fee)).dp(decimals);
  return net.gt(0) ? net.toFixed() : '0';
}

/**
 * Returns true if the withdrawal form can be sent. The form can be sent even if the fee couldn't be loaded, because the
 * engine checks the balance too.
 */
export function canSend(
  { amount, address, tag }: SendForm,
  symbol: string,
  network: WithdrawProviderConfig | undefined,
  { limits, fee }: { limits: AmountLimits; fee: NetworkFee },
): boolean {
  if (!network || network.suspended || fee.isLoading) return false;
  return (
    canConfirmAmount(amount, limits) &&
    !!address &&
    !addressProblem(address, symbol, network) &&
    !isTagMissing(tag, network)
  );
}

/** Formats the address and the tag, so that the user can check them before sending. */
export function formatDestination(
  { address, tag, hasNoTag }: SendForm,
  network: WithdrawProviderConfig,
): string {
  const sentTag = hasNoTag ? '' : tagFor(network, tag);
  return sentTag ? `${address}\n${i18n.t(tagName(network))}: ${sentTag}` : address;
}

const DEFAULT_TEMPLATE = 'DefaultWithdrawTemplate';

type Sender = { accountId: number; userId?: number; sardineSessionKey: string };

/**
 * Returns the withdrawal request for the engine. Keep the names, capitalization and order of the request's keys,
 * because the engine requires them.
 */
export function buildCryptoTicket(
  { accountId, userId, sardineSessionKey }: Sender,
  { productId, symbol }: Pick<ProductConfig, 'productId' | 'symbol'>,
  network: WithdrawProviderConfig,
  { amount, address, tag, hasNoTag }: SendForm,
) {
  const { accountProviderId, withdrawTemplateType } = network;
  const isNamed = withdrawTemplateType && withdrawTemplateType !== DEFAULT_TEMPLATE;
  const TemplateType = isNamed ? withdrawTemplateType : symbol;
  const form = {
    UserId: userId,
    sardineSessionKey,
    TemplateType,
    Comment: '',
    ExternalAddress: address,
    Tag: hasNoTag ? 0 : tagFor(network, tag) || null,
  };
  return {
    OMSId: QOVA_CONFIG.apConfig.omsId,
    accountId,
    productId,
    amount: decimal(amount).toFixed(),
    accountProviderId,
    TemplateType,
    templateForm: JSON.stringify(form),
  };
}
