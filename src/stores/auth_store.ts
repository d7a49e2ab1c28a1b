import { makeAutoObservable, observableRef } from 'mobx';
import { OneAnswer } from './one_answer';

/** How a saved user signs in on this device. */
export const AuthMobileType = { Password: 'PASSWORD', Biometric: 'BIOMETRIC' } as const;
export type AuthMobileType = (typeof AuthMobileType)[keyof typeof AuthMobileType];

/** A person who signed in on this device; names are the same without regard to capitals. */
export type SavedUser = {
  userName: string;
  auth: AuthMobileType;
  userId: number | string;
  /** What the device's key may do; only with biometrics. */
  permissions?: string[];
  /** The account that sign-in by face or finger opens. */
  defaultAccountId?: number;
};

type Outside = {
  /** The engine's session token also renews the back end's access token. */
  keepSessionToken(token: string): void;
  /** Empties what only a signed-in person may see. */
  signedOut(): void;
};

const sameName = (a: string, b: string) => a.toLowerCase() === b.toLowerCase();

export class AuthStore {
  affiliateTag = '';
  pushToken = '';
  userName = '';
  users: SavedUser[] = [];
  promoCode = '';
  is2FARequired = false;
  captcha = '';
  token = '';
  sessionToken = '';
  isAuthorized = false;
  /** Counts who was let in: what was begun in one sign-in concerns no later one. */
  signIns = 0;
  deviceId = '';
  biometryType: string | null = null;
  isSocketSessionConnected = false;
  isHydrated = false;
  /** Each change makes the hidden view fetch a new captcha token. */
  updatingCaptchaCount = 0;
  sardineSessionKey: string | null = null;

  private captchaAnswer = new OneAnswer<string>();

  constructor(private outside: Outside) {
    makeAutoObservable<this, 'captchaAnswer' | 'outside'>(
      this,
      { users: observableRef, captchaAnswer: false, outside: false },
      { autoBind: true },
    );
  }

  getCaptcha(callback?: (token: string) => void) {
    this.updatingCaptchaCount += 1;
    this.captchaAnswer.ask(callback);
  }

  setCaptcha(token: string) {
    this.captcha = token;
    this.captchaAnswer.answer(token);
  }

  setSessionToken(token: string) {
    this.outside.keepSessionToken(token);
    this.sessionToken = token;
  }

  setIsAuthorized(value: boolean) {
    if (value && !this.isAuthorized) this.signIns += 1;
    this.isAuthorized = value;
    if (!value) this.outside.signedOut();
  }

  /** Saves how somebody signs in here; the account that they prefer stays. */
  setUserAuth(way: Omit<SavedUser, 'defaultAccountId'>) {
    const { defaultAccountId } = this.findUser(way.userName) ?? {};
    this.saveUser({ ...way, defaultAccountId });
  }

  /** For nobody but a saved user. */
  setDefaultAccount(userName: string, defaultAccountId: number) {
    const saved = this.findUser(userName);
    if (saved) this.saveUser({ ...saved, defaultAccountId });
  }

  deleteUserAuth(userName: string) {
    this.setUsers(this.users.filter((user) => !sameName(user.userName, userName)));
  }

  findUser(name: string) {
    return this.users.find(({ userName }) => sameName(userName, name));
  }

  /** The one saved last stands at the end. */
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
    this.pushToken = value;
  }
  setSardineSessionKey(value: string | null) {
    this.sardineSessionKey = value;
  }
  setBiometryType(value: string | null) {
    this.biometryType = value;
  }
  setUsers(value: SavedUser[]) {
    this.users = value;
  }
}
