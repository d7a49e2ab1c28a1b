import { useState } from 'react';
import { reportDeposit } from '@/actions/funds/report_deposit';
import { Funds, getNetworks } from '@/actions/gates/moving_funds';
import { requestNow } from '@/actions/requests/request_now';
import { withLoader } from '@/actions/requests/with_loader';
import type { MissingCryptoDepositReport } from '@/api/records/missing_deposits';
import { QOVA_CONFIG } from '@/config/qova_config';
import type { DepositProviderConfig, ProductConfig } from '@/config/web_config';
import { useAccountData } from '@/listeners/use_account_data';
import type { SendReceiveParams } from '@/navigation/routes/route_params';
import { alert } from '@/platform/alert';
import { RestApiService } from '@/services/rest_api_service';
import { ADDRESS_FORMATS, type CryptoAddressType } from '@/services/trading/crypto_address';
import { WebSocketManager } from '@/services/web_socket_manager';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { type DepositKeys, parseDepositKeys } from './deposit_keys';
import { getDepositNetwork } from './initial_network';

const { missingDepositsApi } = RestApiService;

const REPORTED = {
  title: 'send_receive:md_modal.alert_title',
  text: 'send_receive:md_modal.alert_description',
} as const;

/**
 * Time in ms for which the screen is blocked after the user has chosen another deposit address. This makes the change
 * noticeable.
 */
const SETTLE_MS = 1000;

async function fetchKeys(
  accountId: number,
  productId: number,
  network?: DepositProviderConfig,
): Promise<DepositKeys | undefined> {
  if (!network || network.suspended) return undefined;
  const request = buildRequest(accountId, productId, network.accountProviderId);
  return parseDepositKeys(await WebSocketManager.request('GetDepositInfo', request));
}

/** Returns the deposit addresses of an asset on the chosen network, and the actions of the deposit tab. */
export function useReceive(product: ProductConfig, params: SendReceiveParams) {
  const appStore = useStores();
  const { userStore, utilsStore } = appStore;
  const { productId } = product;
  const [network, setNetwork] = useState(() => getDepositNetwork(product, params));
  const [format, setFormat] = useState<CryptoAddressType>(ADDRESS_FORMATS[0]);
  const [index, setIndex] = useState(0);
  const [isSettling, setSettling] = useState(false);

  const loadState = useAccountData(fetchKeys, productId, network);

  const generate = async () => {
    if (!network || utilsStore.isLoaderVisible) return;
    const { accountId } = userStore;
    const request = buildRequest(accountId, productId, network.accountProviderId, true);
    try {
      const reply = await withLoader(appStore, () => requestNow(appStore, 'GetDepositInfo', request));
      loadState.setData(parseDepositKeys(reply));
      setIndex(0); // selects the new deposit address
    } catch {
      if (appStore.isActive(accountId)) alert(i18n.t('wallet:send_receive.generate_key_error'));
    }
  };

  return {
    network,
    networks: getNetworks(product, Funds.Receive),
    loadState,
    format,
    setFormat,
    index,
    isSettling,
    generate,
    report: (report: MissingCryptoDepositReport) => {
      const { accountId } = userStore;
      const send = () => missingDepositsApi.missingDepositsSubmitMissingCryptoDeposit(accountId, report);
      return reportDeposit(appStore, send, REPORTED);
    },
    chooseNetwork(id: number) {
      setFormat(ADDRESS_FORMATS[0]);
      setIndex(0);
      setNetwork(
        (chosen) => getNetworks(product, Funds.Receive).find((one) => one.accountProviderId === id) ?? chosen,
      );
    },
    async chooseAddress(chosen: number) {
      setIndex(chosen);
      setSettling(true);
      await withLoader(appStore, () => new Promise((done) => setTimeout(done, SETTLE_MS)), {
        isInvisible: true,
      });
      setSettling(false);
    },
  };
}

export type Receiving = ReturnType<typeof useReceive>;

const buildRequest = (
  AccountId: number,
  ProductId: number,
  AccountProviderId: number,
  GenerateNewKey = false,
) => ({
  AccountId,
  OMSId: QOVA_CONFIG.apConfig.omsId,
  ProductId,
  GenerateNewKey,
  AccountProviderId,
});
