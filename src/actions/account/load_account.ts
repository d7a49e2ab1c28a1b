import { QOVA_CONFIG } from '@/config/qova_config';
import { fetchMarkets } from '@/services/fetch_markets';
import { fetchRecurringInstruments } from '@/services/trading/recurring_instruments';
import { TradingManager } from '@/services/trading_manager';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { withRetries } from '../retry';
import { loadResubmissionLink } from './resubmission_link';

const { omsId: OMSId } = QOVA_CONFIG.apConfig;

/** Loads the user's verification level from the engine. The level decides what the user may do. */
export const loadVerificationLevel = withRetries({
  request: (_, AccountId) => WebSocketManager.request('GetVerificationLevelConfig', { AccountId, OMSId }),
  apply: ({ userStore }, reply) => {
    if (reply?.Level !== undefined) userStore.setVerificationLevel(reply.Level);
  },
  lifetime: 'engineSession',
});

/** Loads markets and the user's data from the back end. */
export const loadAccount = (appStore: AppStore) =>
  Promise.all([loadMarkets(appStore), loadUser(appStore), loadRecurringInstruments(appStore)]);

/** Loads the market list, including the price charts of the last week. */
export const loadMarkets = withRetries({
  request: fetchMarkets,
  apply: ({ marketStore }, markets) => {
    marketStore.setChartData(TradingManager.getChartsDataFromMarkets(markets));
    marketStore.setMarketsMobile(markets);
  },
  setProblem: ({ marketStore }, problem) => marketStore.setProblem(problem),
});

/**
 * Loads the user record. If the exchange has asked for new identity documents, also loads the link for submitting them.
 */
export const loadUser = withRetries({
  request: ({ userStore }) => userStore.loadUserData(),
  apply: (appStore) => void retryResubmissionLink(appStore),
});

const retryResubmissionLink = withRetries({
  request: async (appStore) => {
    const { userData } = appStore.userStore;
    if (userData) await loadResubmissionLink(appStore, userData);
  },
});

const loadRecurringInstruments = withRetries({
  request: fetchRecurringInstruments,
  apply: ({ marketStore }, instruments) => marketStore.setInstrumentsRecurring(instruments),
});
