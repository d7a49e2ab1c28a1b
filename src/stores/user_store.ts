import { makeAutoObservable, observableRef, observableStruct } from 'mobx';
import type { UserProfile } from '@/api/records/user';
import type { EngineUser } from '@/services/engine_calls';
import { OmsService } from '@/services/oms_service';
import { parseList } from '@/services/parse_list';
import type { EnginePosition } from '@/services/trading/engine_position';
import { requiredNumber } from '@/utils/parse_record';
import { LatestReply } from './latest_reply';
import { type AccountVerificationLevel, type AppScope, isScopeAllowed } from './scopes';

/** Value of the portfolio at one point in time. */
export type PortfolioPoint = [time: number, value: number];

type Dependencies = {
  /** Sets the user in crash reports and analytics. */
  identify(userId: string, name: string): void;
  fetchPositions(accountId: number): Promise<EnginePosition[]>;
  fetchUserData(): Promise<UserProfile | undefined>;
  /** Returns true if a user is signed in and currently uses the account with this id. */
  isActive(accountId: number): boolean;
  /** Called when another account becomes active, to clear the previous account's data. */
  accountChanged(): void;
};

/**
 * Request to create a record, such as a price alert, whose reply was lost. The app doesn't know whether the record
 * exists.
 */
export type LostCreation = {
  /** Function that fetches all of the user's records of one kind, such as all price alerts. */
  fetch: unknown;
  request: object;
  /** Ids of all records, such as price alerts, that the user had before the request to create a new one. */
  known: readonly string[];
};

type Positions = Map<number, EnginePosition>;

const SECRETS = ['passwordhash', 'salt', 'pendingemailcode'];

/** Signed-in user, their active account and its balances. */
export class UserStore {
  userData: UserProfile | null = null;
  userInfo: EngineUser | null = null;
  /** Series of points for the portfolio chart, one for each time range. */
  portfolioChartData: PortfolioPoint[][] = [];
  accountId = 0;
  portfolioGrowth = 0;
  reviewModalWasShownDate = '';
  accountName = '';
  depositsCount = 0;
  firstDepositDateReview = '0';
  accountPositions: EnginePosition[] = [];
  /** Verification level of the user in the trading engine. Undefined until loaded. */
  verificationLevel: AccountVerificationLevel | undefined = undefined;
  /** True while the app doesn't know whether the engine has turned two-factor codes on or off. */
  isTwoFactorOutcomeUnknown = false;
  readonly lostCreations = new Set<LostCreation>();

  private userReplies = new LatestReply();
  /** Number of times that the app has changed the user record. */
  private userChanges = 0;
  private positionReplies = new LatestReply();
  /**
   * Balances from events that arrive during a balance request, with one map per request. They are newer than the reply.
   */
  private pendingUpdates = new Set<Positions>();

  constructor(private dependencies: Dependencies) {
    makeAutoObservable<
      this,
      'dependencies' | 'userReplies' | 'userChanges' | 'positionReplies' | 'pendingUpdates'
    >(
      this,
      {
        // The user record and the balances are fetched often but rarely change. With `observableStruct`, screens don't
        // render again if the new data equals the old data.
        userData: observableStruct,
        accountPositions: observableStruct,
        userInfo: observableRef,
        portfolioChartData: observableRef,
        lostCreations: false,
        dependencies: false,
        userReplies: false,
        userChanges: false,
        positionReplies: false,
        pendingUpdates: false,
        validateScope: false,
      },
      { autoBind: true },
    );
  }

  setUserData(user: UserProfile) {
    const name = [user.firstName, user.lastName].filter(Boolean).join(' ');
    this.dependencies.identify(String(user.userId), name);
    const ids = (list: unknown) => parseList(list, requiredNumber);
    this.userData = {
      ...user,
      favoriteInstruments: ids(user.favoriteInstruments),
      favoriteProducts: ids(user.favoriteProducts),
    };
  }

  /**
   * Changes the stored user record. A response that is in flight may lack the change, so `loadUserData` then fetches
   * the user record again.
   */
  changeUserData(change: Partial<UserProfile>) {
    this.userChanges += 1;
    if (this.userData) this.setUserData({ ...this.userData, ...change });
  }

  /**
   * Fetches and stores the user record. Returns undefined if the response is outdated or belongs to another account.
   * Rejects if the request fails.
   */
  async loadUserData(): Promise<UserProfile | undefined> {
    const { accountId, userChanges } = this;
    const acceptReply = this.userReplies.startRequest();
    const user = await this.dependencies.fetchUserData();
    const isSameUser = !this.userData || this.userData.userId === user?.userId;
    if (!user || !isSameUser || !this.dependencies.isActive(accountId)) return undefined;
    if (userChanges !== this.userChanges) return this.loadUserData();
    if (!acceptReply()) return undefined;
    this.setUserData(user);
    return user;
  }

  setUserInfo(info: EngineUser) {
    if (info.AccountId) this.setAccountId(info.AccountId);
    if (this.accountName) this.accountName = info.UserName ?? '';
    const fields = Object.entries(info).filter(([field]) => !SECRETS.includes(field.toLowerCase()));
    this.userInfo = Object.fromEntries(fields);
  }

  /**
   * Stores one position (balance) for each product that the exchange offers. Adds empty positions for products that the
   * account has never held, because the engine leaves them out.
   */
  setAccountPosition(positions: readonly EnginePosition[]) {
    const byProduct: Positions = new Map(positions.map((position) => [position.ProductId, position]));
    this.accountPositions = OmsService.productsArray.map(
      ({ productId: ProductId, symbol: ProductSymbol }) =>
        byProduct.get(ProductId) ?? { ProductId, ProductSymbol, Amount: 0, Hold: 0 },
    );
  }

  updatePositionByProductId(position: EnginePosition) {
    if (position.AccountId !== undefined && position.AccountId !== this.accountId) return;
    for (const positions of this.pendingUpdates) positions.set(position.ProductId, position);
    this.accountPositions = this.accountPositions.map((held) =>
      held.ProductId === position.ProductId ? position : held,
    );
  }

  /** Loads the account's balances. Rejects and changes nothing if the request fails. */
  async loadPositions(accountId: number) {
    const acceptReply = this.positionReplies.startRequest();
    const updates: Positions = new Map();
    this.pendingUpdates.add(updates);
    const request = this.dependencies.fetchPositions(accountId);
    const positions = await request.finally(() => this.pendingUpdates.delete(updates));
    if (!this.dependencies.isActive(accountId) || !acceptReply()) return;
    this.setAccountPosition([...positions, ...updates.values()]);
  }

  /** Loads the account's balances in the background. If loading fails, keeps the current balances. */
  getAccountPosition(accountId: number) {
    this.loadPositions(accountId).catch(() => undefined);
  }

  /** Returns true if the user may currently use a feature ("scope"), such as trading or staking. */
  validateScope = (scope: AppScope) =>
    isScopeAllowed(scope, this.verificationLevel, this.userData?.permissions ?? []);

  clearUser() {
    this.userData = null;
    this.userInfo = null;
    this.accountName = '';
    this.portfolioGrowth = 0;
    this.isTwoFactorOutcomeUnknown = false;
    this.lostCreations.clear();
  }

  clearAccount() {
    this.positionReplies.ignorePending();
    this.accountPositions = [];
    this.portfolioChartData = [];
    this.verificationLevel = undefined;
  }

  setAccountId(value: number) {
    if (value === this.accountId) return;
    this.accountId = value;
    this.dependencies.accountChanged();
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
  setIsTwoFactorOutcomeUnknown(value: boolean) {
    this.isTwoFactorOutcomeUnknown = value;
  }
}
