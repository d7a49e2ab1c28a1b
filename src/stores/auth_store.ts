import { makeAutoObservable, observableRef } from 'mobx';
import { PendingCallback } from './pending_callback';

/** How a saved user signs in on this device. */
export const AuthMobileType = { Password: 'PASSWORD', Biometric: 'BIOMETRIC' } as const;
export type AuthMobileType = (typeof AuthMobileType)[keyof typeof AuthMobileType];

/** User who has signed in on this device. User names are case-insensitive. */
export type SavedUser = {
  userName: string;
  auth: AuthMobileType;
  userId: number | string;
  /**
   * Permissions of the API key with which this phone signs in after a biometric check. Undefined if the user doesn't
   * sign in with biometrics.
   */
  permissions?: string[];
  /** Account that opens after a biometric sign-in. */
  defaultAccountId?: number;
};

type Dependencies = {
  /** Receives the engine's session token, which the REST client exchanges for new access tokens. */
  keepSessionToken(token: string): void;
  /** Called at sign-out, to clear the user's data. */
  signedOut(): void;
};

export const isSameName = (a: string, b: string) => a.toLowerCase() === b.toLowerCase();

export class AuthStore {
  affiliateTag = '';
  pushToken = '';
  /** Name of the user whose sign-in has sent the push token to the back end, or an empty string. */
  pushTokenUser = '';
  userName = '';
  users: SavedUser[] = [];
  promoCode = '';
  is2FARequired = false;
  captcha = '';
  token = '';
  sessionToken = '';
  isAuthorized = false;
  /** Number of sign-ins since the app started. Used to ignore late responses that belong to an earlier sign-in. */
  signIns = 0;
  deviceId = '';
  biometryType: string | null = null;
  /** False until the app has tried to find out which biometrics the phone supports. */
  hasCheckedBiometry = false;
  isSocketSessionConnected = false;
  isHydrated = false;
  /** Number of requested captcha tokens. When it changes, the hidden web view fetches a new token. */
  updatingCaptchaCount = 0;
  sardineSessionKey: string | null = null;

  private captchaCallback = new PendingCallback<string>();

  constructor(private dependencies: Dependencies) {
    makeAutoObservable<this, 'captchaCallback' | 'dependencies'>(
      this,
      { users: observableRef, captchaCallback: false, dependencies: false },
      { autoBind: true },
    );
  }

  getCaptcha(callback?: (token: string) => void) {
    this.updatingCaptchaCount += 1;
    this.captchaCallback.set(callback);
  }

  setCaptcha(token: string) {
    this.captcha = token;
    this.captchaCallback.call(token);
  }

  setSessionToken(token: string) {
    this.dependencies.keepSessionToken(token);
    this.sessionToken = token;
  }

  setIsAuthorized(value: boolean) {
    if (value && !this.isAuthorized) this.signIns += 1;
    this.isAuthorized = value;
    if (!value) this.dependencies.signedOut();
  }

  /** Saves how a user signs in on this phone. Keeps the user's default account, which is stored in the same record. */
  setUserAuth(way: Omit<SavedUser, 'defaultAccountId'>) {
    const { defaultAccountId } = this.findUser(way.userName) ?? {};
    this.saveUser({ ...way, defaultAccountId });
  }

  /** Sets the account that opens after a biometric sign-in. Does nothing if the user isn't saved on this phone. */
  setDefaultAccount(userName: string, defaultAccountId: number) {
    const saved = this.findUser(userName);
    if (saved) this.saveUser({ ...saved, defaultAccountId });
  }

  deleteUserAuth(userName: string) {
    this.setUsers(this.users.filter((user) => !isSameName(user.userName, userName)));
  }

  findUser(name: string) {
    return this.users.find(({ userName }) => isSameName(userName, name));
  }

  /** Saves a user at the end of the list of saved users. */
  private saveUser(user: SavedUser) {
    this.deleteUserAuth(user.userName);
    this.setUsers([...this.users, user]);
  }

  setHydrated(value: boolean) {
    this.isHydrated = value;
  }
  setToken(value: string) {
    this.token = value;
  }
  setDeviceId(value: string) {
    this.deviceId = value;
  }
  setAffiliateTag(value: string) {
    this.affiliateTag = value;
  }
  setPromoCode(value: string) {
    this.promoCode = value;
  }
  setUserName(value: string) {
    this.userName = value;
  }
  setIs2FARequired(value: boolean) {
    this.is2FARequired = value;
  }
  setSocketSession(value: boolean) {
    this.isSocketSessionConnected = value;
  }
  setPushToken(value: string) {
    if (value !== this.pushToken) this.pushTokenUser = '';
    this.pushToken = value;
  }
  setPushTokenUser(value: string) {
    this.pushTokenUser = value;
  }
  setSardineSessionKey(value: string | null) {
    this.sardineSessionKey = value;
  }
  setBiometryType(value: string | null) {
    this.biometryType = value;
  }
  setHasCheckedBiometry(value: boolean) {
    this.hasCheckedBiometry = value;
  }
  setUsers(value: SavedUser[]) {
    this.users = value;
  }
}
