import dayjs from 'dayjs';
import { runInAction } from 'mobx';
import { ALPHAPOINT_CONFIG } from '@/config/alphapoint_config';
import { QOVA_CONFIG } from '@/config/qova_config';
import { loadExchangeRates } from '@/listeners/session/engine_session';
import { Logger } from '@/services/logger';
import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { AuthMobileType } from '@/stores/auth_store';
import type { EngineUser } from '@/stores/user_store';
import type { TextKey } from '@/translations';
import { letIn, openRestSession } from './open_rest_session';
import { withPatience } from './patience';

type EngineReply = { Authenticated: boolean; SessionToken?: string; UserId?: number };

type CodeSignIn = {
  code: string;
  /** Somebody who signs in on this phone for the first time is not let in yet: that is left to `enter`. */
  onNewUser: (enter: () => void) => void;
};

/** Ends a password sign-in for which the engine wants a code. Never rejects; every failure is told. */
export async function signInWithCode(appStore: AppStore, codeSignIn: CodeSignIn) {
  const { utilsStore } = appStore;
  utilsStore.setIsLoaderVisible(true);
  try {
    const problem = await signIn(appStore, codeSignIn);
    if (problem) utilsStore.setTopMessageKey(problem);
  } catch (error) {
    Logger.log('Error getting initial data', error);
    utilsStore.setTopMessageKey('default_errors:sign_in_error');
  } finally {
    utilsStore.setIsLoaderVisible(false);
  }
}

async function signIn(appStore: AppStore, { code, onNewUser }: CodeSignIn): Promise<TextKey | ''> {
  const { authStore, userStore } = appStore;
  const { userName } = authStore;
  const reply = await withPatience(
    WebSocketManager.request<EngineReply>(ALPHAPOINT_CONFIG.Authenticate2FA, { Code: code }),
  );
  if (!reply.Authenticated) return 'sign_in:error.text.2FA';
  const { SessionToken: sessionToken, UserId: userId } = reply;
  if (!sessionToken) throw new Error('The engine opened no session');
  const user = await withPatience(
    WebSocketManager.request<EngineUser>(ALPHAPOINT_CONFIG.GetUserInfo, {
      OMSId: QOVA_CONFIG.apConfig.omsId,
      userId,
    }),
  );
  runInAction(() => {
    authStore.setSessionToken(sessionToken);
    userStore.setUserInfo(user);
  });
  await loadExchangeRates(appStore);

  const session = { userName, sessionToken };
  return openRestSession(appStore, {
    ...session,
    onOpen: () =>
      runInAction(() => {
        authStore.setSessionTime(dayjs().format());
        const enter = () => letIn(appStore, session);
        if (isSaved(appStore, userName)) return enter();
        saveUser(appStore, userName);
        onNewUser(enter);
      }),
  });
}

const isSaved = ({ authStore }: AppStore, userName: string) =>
  authStore.users.some((user) => user.userName.toLowerCase() === userName.toLowerCase());

function saveUser({ authStore, userStore }: AppStore, userName: string) {
  const userId = userStore.userData?.userId ?? '';
  authStore.setUsers([...authStore.users, { auth: AuthMobileType.Password, userName, userId }]);
}
