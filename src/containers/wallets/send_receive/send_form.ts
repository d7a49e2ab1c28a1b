import { QOVA_CONFIG } from '@/config/qova_config';
import type { ProductConfig, WithdrawProviderConfig } from '@/config/web_config';
import { addressProblem, isTagMissing, tagFor, tagName } from '@/services/trading/crypto_address_check';
import { type AmountLimits, canConfirmAmount } from '@/shared/money/amount_entry/amount_rules';
import { i18n } from '@/translations';
import { BigNumber, decimal, decimalOrZero } from '@/utils/decimal';

/** What is entered; the address without blanks around it. */
export type SendForm = { amount: string; address: string; tag: string; hasNoTag: boolean };

export const EMPTY_FORM: SendForm = { amount: '', address: '', tag: '', hasNoTag: false };

/** The network's fee for the amount as it stands. */
export type Fee = {
  /** Unknown until it has come, and when it can't be had. */
  amount?: BigNumber.Value;
  /** It is still on its way. */
  isAwaited: boolean;
};

/** What can be sent: the fee is taken on top of it. */
export function sendLimits(
  decimals: number,
  available?: BigNumber.Value,
  fee?: BigNumber.Value,
): AmountLimits {
  if (available === undefined) return { decimals };
  const left = decimalOrZero(available).minus(decimalOrZero(fee));
  return { decimals, available: BigNumber.max(left, 0) };
}

/** What a part of the balance comes to once its fee is paid. */
export function netOfFee(gross: string, fee: BigNumber.Value | undefined, decimals: number): string {
  const net = decimalOrZero(gross).minus(decimalOrZero(fee)).dp(decimals);
  return net.gt(0) ? net.toFixed() : '0';
}

/** Whether the form can be sent as it stands. Without a fee the engine judges whether the funds suffice. */
export function canSend(
  { amount, address, tag }: SendForm,
  symbol: string,
  network: WithdrawProviderConfig | undefined,
  { limits, fee }: { limits: AmountLimits; fee: Fee },
): boolean {
  if (!network || network.suspended || fee.isAwaited) return false;
  return (
    canConfirmAmount(amount, limits) &&
    !!address &&
    !addressProblem(address, symbol, network) &&
    !isTagMissing(tag, network)
  );
}

/** Where it goes, for a last look at it. */
export function placeOf({ address, tag, hasNoTag }: SendForm, network: WithdrawProviderConfig): string {
  const sentTag = hasNoTag ? '' : tagFor(network, tag);
  return sentTag ? `${address}\n${i18n.t(tagName(network))}: ${sentTag}` : address;
}

const DEFAULT_TEMPLATE = 'DefaultWithdrawTemplate';

type Sender = { accountId: number; userId?: number; sardineSessionKey: string };

/** The engine's request, letter for letter: its keys have capitals of their own, and an order. */
export function cryptoTicket(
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
