import { Funds, getNetworks } from '@/actions/gates/moving_funds';
import type { ProductConfig } from '@/config/web_config';
import type { SendReceiveParams } from '@/navigation/routes/route_params';
import { tagFor } from '@/services/trading/crypto_address_check';
import { EMPTY_FORM } from './send_form';

type Networks = Pick<ProductConfig, 'depositConfigs' | 'withdrawConfigs'>;

/** The network asked for, or the first. An address is never carried to another network than its own. */
export function openSending(product: Networks, params: SendReceiveParams) {
  const networks = getNetworks(product, Funds.Send);
  const asked = networks.find(({ accountProviderId }) => accountProviderId === params.providerId);
  if (!asked) return { network: networks[0], form: EMPTY_FORM };
  const { defaultAddress = '', defaultTag } = params;
  const form = { ...EMPTY_FORM, address: defaultAddress.trim(), tag: tagFor(asked, defaultTag) };
  return { network: asked, form };
}

/** The network asked for, or the first that takes deposits. */
export function openReceiving(product: Networks, { providerId }: SendReceiveParams) {
  const networks = getNetworks(product, Funds.Receive);
  const asked = networks.find(({ accountProviderId }) => accountProviderId === providerId);
  return asked ?? networks.find(({ suspended }) => !suspended) ?? networks[0];
}
