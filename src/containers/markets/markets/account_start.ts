import { runInAction } from 'mobx';
import { QOVA_CONFIG } from '@/config/qova_config';
import { RestApiService } from '@/services/rest_api_service';
import { TradingManager } from '@/services/trading_manager';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import type { AccountVerificationLevel } from '@/stores/scopes';

const { omsId: OMSId } = QOVA_CONFIG.apConfig;

/** The transports have reported it; what was known stays. */
const keepGoing = () => undefined;

/** An answer counts only for who asked, with the account that it was asked for. */
const isStill = ({ authStore, userStore }: AppStore, accountId: number) =>
  authStore.isAuthorized && userStore.accountId === accountId;

/** What the person may do hangs on it. */
export async function loadVerificationLevel(appStore: AppStore, accountId: number) {
  const reply = await WebSocketManager.request<{ Level?: AccountVerificationLevel }>(
    'GetVerificationLevelConfig',
    { AccountId: accountId, OMSId },
  ).catch(keepGoing);
  if (reply?.Level === undefined || !isStill(appStore, accountId)) return;
  appStore.userStore.setVerificationLevel(reply.Level);
}

/** What the back end knows of a signed-in person's account; no step that fails holds the next. */
export async function loadAccount(appStore: AppStore, accountId: number) {
  await loadMarkets(appStore, accountId).catch(keepGoing);
  if (!isStill(appStore, accountId)) return;
  appStore.utilsStore.setIsLoaderVisible(false);
  loadUser(appStore, accountId).catch(keepGoing);
  WebSocketManager.request('SubscribeAccountEvents', { OMSId, AccountId: accountId }).catch(keepGoing);
}

async function loadMarkets(appStore: AppStore, accountId: number) {
  const { marketStore, userStore } = appStore;
  const rows = (await RestApiService.marketsApi.marketsGetMarketsForMobileApp())?.data;
  if (!rows || !isStill(appStore, accountId)) return;
  const favorites = userStore.userData?.favoriteInstruments ?? [];
  runInAction(() => {
    marketStore.setMarketsMobile(TradingManager.getMarketsFromInitial(rows, favorites));
    marketStore.setChartData(TradingManager.getChartsDataFromMarkets(rows));
  });
}

/** The person's record, and the key to new identity documents while they are asked for. */
async function loadUser(appStore: AppStore, accountId: number) {
  const { userStore, utilsStore } = appStore;
  const { userApi } = RestApiService;
  const user = (await userApi.userGetUserAndVerificationTicket())?.data;
  if (!user || !isStill(appStore, accountId)) return;
  userStore.setUserData(user);
  const isAsked = user.idResubmissionStatus === 'PENDING';
  const token = isAsked && (await userApi.userGetIdResubmissionToken())?.data;
  if (!isStill(appStore, accountId)) return;
  if (token) utilsStore.setResubmissionLink(token);
  else if (utilsStore.resubmissionClosed > 0) utilsStore.setResubmissionClosedValue(0);
}

export async function loadRecurringInstruments({ marketStore }: AppStore) {
  const reply = await RestApiService.recurringPurchasesApi
    .recurringPurchasesGetInstrumentConfigs()
    .catch(keepGoing);
  if (reply) marketStore.setInstrumentsRecurring(reply.data);
}
