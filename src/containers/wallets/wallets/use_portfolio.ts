import { useEffect } from 'react';
import { FIREBASE_CONFIG } from '@/config/keys';
import { MAIN_CONFIG } from '@/config/main_config';
import { useAccountData } from '@/listeners/use_account_data';
import { useReloadOnFocus } from '@/listeners/use_reload_on_focus';
import { useRemoteFlag } from '@/listeners/use_remote_flag';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { AppScope } from '@/stores/scopes';

const { portfolioApi } = RestApiService;
const { BASE_FIAT_ID } = MAIN_CONFIG;

/**
 * Loads the account's total value and growth. `isEnabled` is true if the app may show the growth and the chart of the
 * total value to the user.
 */
export function usePortfolio() {
  const { userStore } = useStores();
  const { accountId } = userStore;
  const isOffered = useRemoteFlag(FIREBASE_CONFIG.PORTFOLIO);
  const isEnabled = isOffered && userStore.validateScope(AppScope.Portfolio);
  const { data: info, reload } = useAccountData(fetchInfo);
  useReloadOnFocus(reload);

  useEffect(() => {
    // The back end expects a request for all wallets of the account whenever the wallets tab opens. The app doesn't use
    // the response.
    portfolioApi.portfolioGetMobileInfo(accountId, BASE_FIAT_ID).catch(() => undefined);
  }, [accountId]);

  return { isEnabled, info };
}

async function fetchInfo(accountId: number) {
  const reply = await portfolioApi.portfolioGetInfo(accountId, BASE_FIAT_ID);
  if (!reply) throw new TypeError('The response has no portfolio');
  return reply.data;
}
