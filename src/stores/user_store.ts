import { makeAutoObservable, observableRef } from 'mobx';
import type { UserProfile } from '@/api/records/user';
import type { EngineUser } from '@/services/engine_calls';
import { OmsService } from '@/services/oms_service';
import { parseList } from '@/services/parse_list';
import type { EnginePosition } from '@/services/trading/engine_position';
import { number, required } from '@/utils/parse_record';
import { LatestReply } from './latest_reply';
import { type AccountVerificationLevel, type AppScope, isScopeAllowed } from './scopes';

/** A value of the portfolio at a time. */
export type PortfolioPoint = [time: number, value: number];

type Outside = {
  /** Names the person to crash reports and analytics. */
  identify(userId: string, name: string): void;
  requestPositions(accountId: number): Promise<EnginePosition[]>;
  requestUserData(): Promise<UserProfile | undefined>;
  /** Whether an account is in front, with somebody signed in. */
  isActive(accountId: number): boolean;
  /** Empties what belongs to one account. */
  accountChanged(): void;
};

type Positions = Map<number, EnginePosition>;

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
  /** The engine's; unknown until it was read. */
  verificationLevel: AccountVerificationLevel | undefined = undefined;

  private userReplies = new LatestReply();
  /** Number of changes that the app has made to the user record. */
  private userChanges = 0;
  private positionReplies = new LatestReply();
  /** For each reply that is on its way what the engine has told since it was asked, which is newer. */
  private newer = new Set<Positions>();

  constructor(private outside: Outside) {
    makeAutoObservable<this, 'outside' | 'userReplies' | 'userChanges' | 'positionReplies' | 'newer'>(
      this,
      {
        userData: observableRef,
        userInfo: observableRef,
        portfolioChartData: observableRef,
        accountPositions: observableRef,
        outside: false,
        userReplies: false,
        userChanges: false,
        positionReplies: false,
        newer: false,
        validateScope: false,
      },
      { autoBind: true },
    );
  }

  setUserData(user: UserProfile) {
    const name = [user.firstName, user.lastName].filter(Boolean).join(' ');
    this.outside.identify(String(user.userId), name);
    const ids = (list: unknown) => parseList(list, required(number));
    this.userData = {
      ...user,
      favoriteInstruments: ids(user.favoriteInstruments),
      favoriteProducts: ids(user.favoriteProducts),
    };
  }

  /**
   * Changes the stored user record. A response that is in flight may lack the change, so `loadUserData` then fetches the
   * record again.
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
    const user = await this.outside.requestUserData();
    const isSameUser = !this.userData || this.userData.userId === user?.userId;
    if (!user || !isSameUser || !this.outside.isActive(accountId)) return undefined;
    if (userChanges !== this.userChanges) return this.loadUserData();
    if (!acceptReply()) return undefined;
    this.setUserData(user);
    return user;
  }

  setUserInfo(info: EngineUser) {
    if (info.AccountId) this.setAccountId(info.AccountId);
    if (this.accountName) this.accountName = info.UserName ?? '';
    const harmless = Object.entries(info).filter(([field]) => !SECRETS.includes(field.toLowerCase()));
    this.userInfo = Object.fromEntries(harmless);
  }

  /** One position for each configured product: what the engine leaves out the account never had. */
  setAccountPosition(positions: readonly EnginePosition[]) {
    const told: Positions = new Map(positions.map((position) => [position.ProductId, position]));
    this.accountPositions = OmsService.productsArray.map(
      ({ productId: ProductId, symbol: ProductSymbol }) =>
        told.get(ProductId) ?? { ProductId, ProductSymbol, Amount: 0, Hold: 0 },
    );
  }

  updatePositionByProductId(position: EnginePosition) {
    if (position.AccountId !== undefined && position.AccountId !== this.accountId) return;
    for (const positions of this.newer) positions.set(position.ProductId, position);
    this.accountPositions = this.accountPositions.map((held) =>
      held.ProductId === position.ProductId ? position : held,
    );
  }

  /** Reads the positions anew, or fails and changes nothing. */
  async loadPositions(accountId: number) {
    const acceptReply = this.positionReplies.startRequest();
    const newer: Positions = new Map();
    this.newer.add(newer);
    const request = this.outside.requestPositions(accountId);
    const positions = await request.finally(() => this.newer.delete(newer));
    if (!this.outside.isActive(accountId) || !acceptReply()) return;
    this.setAccountPosition([...positions, ...newer.values()]);
  }

  /** For whoever goes on with what was known if it fails; the gateway client has reported it. */
  getAccountPosition(accountId: number) {
    this.loadPositions(accountId).catch(() => undefined);
  }

  /** Whether the person may use what the scope names, as things stand now. */
  validateScope = (scope: AppScope) =>
    isScopeAllowed(scope, this.verificationLevel, this.userData?.permissions ?? []);

  /** Their name and how they sign in are the `AuthStore`'s. */
  forgetPerson() {
    this.userData = null;
    this.userInfo = null;
    this.accountName = '';
    this.portfolioGrowth = 0;
  }

  /** Leaves nothing of the account in memory. */
  forgetAccount() {
    this.positionReplies.ignorePending();
    this.accountPositions = [];
    this.portfolioChartData = [];
    this.verificationLevel = undefined;
  }

  setAccountId(value: number) {
    if (value === this.accountId) return;
    this.accountId = value;
    this.outside.accountChanged();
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
