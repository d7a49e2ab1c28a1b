import { requestNow } from '@/actions/requests/request_now';
import { QOVA_CONFIG } from '@/config/qova_config';
import type { ProductConfig, WithdrawProviderConfig } from '@/config/web_config';
import { useAccountData } from '@/listeners/use_account_data';
import { getNetwork } from '@/platform/network';
import type { ReplyOf, RequestOf } from '@/services/engine_calls';
import { UNREACHABLE } from '@/services/request_failure';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { decimal } from '@/utils/decimal';
import type { NetworkFee } from './send_form';

type Transfer = { productId: number; accountProviderId?: number };

type SendRequest = (payload: RequestOf<'GetWithdrawFee'>) => Promise<ReplyOf<'GetWithdrawFee'>>;

/** Returns the network's fee for withdrawing an amount. Returns 0 if no amount is entered. */
export async function fetchFee(
  send: SendRequest,
  AccountId: number,
  { productId: ProductId, accountProviderId: AccountProviderId = 0 }: Transfer,
  Amount: string,
): Promise<number | undefined> {
  if (!decimal(Amount).gt(0)) return 0;
  return (await send({ Amount, AccountId, OMSId: QOVA_CONFIG.apConfig.omsId, ProductId, AccountProviderId }))
    ?.FeeAmount;
}

/** Sends a fee request. Without a connection, the request waits until the app is connected again. */
const sendOnceConnected: SendRequest = (payload) => WebSocketManager.request('GetWithdrawFee', payload);

/** Returns a function that sends a fee request. Without a connection, the request fails immediately. */
export const sendNow =
  (appStore: AppStore): SendRequest =>
  async (payload) => {
    if (!(await getNetwork()).isConnected) throw UNREACHABLE;
    return requestNow(appStore, 'GetWithdrawFee', payload);
  };

const fetchShownFee = (
  accountId: number,
  productId: number,
  accountProviderId: number | undefined,
  amount: string,
) => fetchFee(sendOnceConnected, accountId, { productId, accountProviderId }, amount);

/** Returns the fee for the current amount. When the amount changes, the previous fee is removed immediately. */
export function useFee(
  { productId }: ProductConfig,
  network: WithdrawProviderConfig | undefined,
  amount: string,
): NetworkFee {
  const accountProviderId = network?.accountProviderId;
  const text = decimal(amount).toFixed(); // avoids a new fee request when the user types "5." after "5"
  const { data, isLoading } = useAccountData(fetchShownFee, productId, accountProviderId, text);
  return { amount: data, isLoading };
}
