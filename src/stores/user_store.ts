import { makeAutoObservable, observableRef } from 'mobx';
import type { UserProfile } from '@/api/records/user';
import { OmsService } from '@/services/oms_service';
import type { EnginePosition } from '@/services/session_callbacks';
import { AccountVerificationLevel, type AppScope, isScopeAllowed } from './scopes';

/** The engine's own record of the person; what nothing here reads is carried along. */
export type EngineUser = {
  AccountId?: number;
  UserName?: string;
  UserId?: number;
  Use2FA?: boolean;
  [field: string]: unknown;
};

/** A value of the portfolio at a time. */
export type PortfolioPoint = [time: number, value: number];

type Outside = {
  /** Names the person to crash reports and analytics. */
  identify(userId: string, name: string): void;
  requestPositions(accountId: number): Promise<unknown>;
};

const SECRETS = ['passwordhash', 'salt', 'pendingemailcode'];

/** The person, their active account and what it holds. */
export class UserStore {
  userData: UserProfile | null = null;
  userInfo: EngineUser | null = null;
  /** One series for each interval of the portfolio chart. */
  portfolioChartData: PortfolioPoint[][] = [];
  accountId = 0;
  portfolioGrowth = 0;
  reviewModalWasShownDate = '';
  accountName = '';
  depositsCount = 0;
  firstDepositDateReview = '0';
  accountPositions: EnginePosition[] = [];
  verificationLevel = AccountVerificationLevel.NotVerified;

  /** Changes when the account is forgotten: what was asked for it before no longer counts. */
  private session = 0;

  constructor(private outside: Outside) {
    makeAutoObservable<this, 'outside' | 'session'>(
      this,
      {
        userData: observableRef,
        userInfo: observableRef,
        portfolioChartData: observableRef,
        accountPositions: observableRef,
        outside: false,
        session: false,
        validateScope: false,
      },
      { autoBind: true },
    );
  }

  setUserData(user: UserProfile) {
    const name = [user.firstName, user.lastName].filter(Boolean).join(' ');
    this.outside.identify(String(user.userId), name);
    this.userData = user;
  }

  setUserInfo(info: EngineUser) {
    if (info.AccountId) this.setAccountId(info.AccountId);
    if (this.accountName) this.accountName = info.UserName ?? '';
    const harmless = Object.entries(info).filter(([field]) => !SECRETS.includes(field.toLowerCase()));
    this.userInfo = Object.fromEntries(harmless);
  }

  /** Takes a list only, and of it what the exchange has configured. */
  setAccountPosition(positions: unknown) {
    if (!Array.isArray(positions)) return;
    const configured = OmsService.productsListById;
    this.accountPositions = positions.filter((position) => configured.has(position.ProductId));
  }

  updatePositionByProductId(position: EnginePosition) {
    if (position.AccountId !== undefined && position.AccountId !== this.accountId) return;
    this.accountPositions = this.accountPositions.map((held) =>
      held.ProductId === position.ProductId ? position : held,
    );
  }

  /** Reads the positions anew; a reply that comes after a sign-out or for another account is dropped. */
  getAccountPosition(accountId: number) {
    const { session } = this;
    this.outside.requestPositions(accountId).then(
      (positions) => {
        if (session === this.session && accountId === this.accountId) this.setAccountPosition(positions);
      },
      () => undefined, // the gateway client has reported it; what was known stays
    );
  }

  /** Whether the person may use what the scope names, as things stand now. */
  validateScope = (scope: AppScope) =>
    isScopeAllowed(scope, this.verificationLevel, this.userData?.permissions ?? []);

  /** Leaves nothing of the account in memory; who signed in last stays known. */
  forgetAccount() {
    this.session += 1;
    this.accountPositions = [];
    this.portfolioChartData = [];
    this.verificationLevel = AccountVerificationLevel.NotVerified;
  }

  setAccountId(value: number) {
    if (value !== this.accountId) this.portfolioChartData = []; // kept on the device, where others may sign in
    this.accountId = value;
  }
  setAccountName(value: string) {
    this.accountName = value;
  }
  setPortfolioChartData(value: PortfolioPoint[][]) {
    this.portfolioChartData = value;
  }
  setReviewModalWasShown(value: string) {
    this.reviewModalWasShownDate = value;
  }
  setDepositCount(value: number) {
    this.depositsCount = value;
  }
  setFirstDepositDateReview(value: string) {
    this.firstDepositDateReview = value;
  }
  setVerificationLevel(value: AccountVerificationLevel) {
    this.verificationLevel = value;
  }
}
