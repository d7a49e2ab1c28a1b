import { Funds, getNetworks } from '@/actions/gates/moving_funds';
import type { ProductConfig } from '@/config/web_config';
import type { SendReceiveParams } from '@/navigation/routes/route_params';
import { tagFor } from '@/services/trading/crypto_address_check';
import { EMPTY_FORM } from './send_form';

type Networks = Pick<ProductConfig, 'depositConfigs' | 'withdrawConfigs'>;

/**
 * Returns the network and a form with the recipient's address from the route parameters. If that network isn't
 * available, returns the asset's first network and an empty form, because an address must never be used on a different
 * network.
 */
export function getInitialWithdrawal(product: Networks, params: SendReceiveParams) {
  const networks = getNetworks(product, Funds.Send);
  const requested = networks.find(({ accountProviderId }) => accountProviderId === params.providerId);
  if (!requested) return { network: networks[0], form: EMPTY_FORM };
  const { defaultAddress = '', defaultTag } = params;
  const form = { ...EMPTY_FORM, address: defaultAddress.trim(), tag: tagFor(requested, defaultTag) };
  return { network: requested, form };
}

/**
 * Returns the requested network for deposits. If that network isn't available, returns the first one that accepts
 * deposits.
 */
export function getDepositNetwork(product: Networks, { providerId }: SendReceiveParams) {
  const networks = getNetworks(product, Funds.Receive);
  const requested = networks.find(({ accountProviderId }) => accountProviderId === providerId);
  return requested ?? networks.find(({ suspended }) => !suspended) ?? networks[0];
}
