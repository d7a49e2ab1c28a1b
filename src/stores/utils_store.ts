import { action, makeAutoObservable, observableRef } from 'mobx';
import type { ReleaseData } from '@/api/records/public';
import type { ProductConfig } from '@/config/web_config';
import type { AnyText } from '@/translations';
import type { ChooserData } from './chooser_data';
import type { TopNotificationData } from './notification';
import { OneAnswer } from './one_answer';

/** The activity list of a currency's wallet. */
export enum Radio {
  Transactions = 0,
  Trades = 1,
  Withdrawals = 2,
  Deposits = 3,
}

/** The header of a currency's wallet. */
export enum WalletMode {
  Price = 0,
  Balance = 1,
}

/** The chart range of a currency's wallet. */
export enum TimeRange {
  Hour = 0,
  Day = 1,
  Week = 2,
  Month = 3,
  Year = 4,
}

export type ChartData = {
  interval: { title: string; value: string };
  indicator: null;
  isLine: boolean;
};

/** Somebody who waits with the screen covered. */
type Cover = {
  /** It takes the touches without showing the loader. */
  isUnseen: boolean;
  /** It was taken for a signed-in person, and ends with their session. */
  isPersonal: boolean;
  /** Ends the wait; nobody leaves one that has none. */
  leave?: () => void;
};

/** What lies above every screen, and how a person likes to see wallets and charts. */
export class UtilsStore {
  isProductChooserVisible = false;
  isAndroidFocus = false;
  resubmissionLink = '';
  resubmissionClosed = 0;
  activeFilterWallet = Radio.Transactions;
  walletMode = WalletMode.Price;
  chartData: ChartData = { interval: { title: '1h', value: '60' }, indicator: null, isLine: false };
  isChartFullScreenMode = false;
  chartRefreshingNeeded = false;
  tradingDemoWasShawn = false;
  isBiometricAuthEnabled = false;
  isAutomaticFullscreenEnabled: boolean | null = null;
  isScreenshotPreventionEnabled = true;
  is2FAModalVisible = false;
  /** What the code sheet says of what the code is for. */
  codePurpose = '';
  inAppUpdateModalVisible = false;
  releaseData: ReleaseData | null = null;
  topMessageKey: AnyText | '' = '';
  topNotification: TopNotificationData | null = null;
  exchangeRates: Record<string, number> = {};
  chooserData: ChooserData = { data: [] };

  private covers: readonly Cover[] = [];
  /** Of the two setters that know no release. */
  private ownCovers = new Map<boolean, () => void>();
  private code = new OneAnswer<string>();
  private product = new OneAnswer<ProductConfig | null>();

  constructor(private isSignedIn = () => false) {
    makeAutoObservable<this, 'covers' | 'ownCovers' | 'isSignedIn' | 'code' | 'product'>(
      this,
      {
        covers: observableRef,
        ownCovers: false,
        isSignedIn: false,
        chartData: observableRef,
        releaseData: observableRef,
        topNotification: observableRef,
        exchangeRates: observableRef,
        chooserData: observableRef,
        code: false,
        product: false,
      },
      { autoBind: true },
    );
  }

  /**
   * Covers the screen until the release that it gives back is called, or the person's session ends. The screen is
   * covered while anybody holds a cover; a release that comes late does nothing.
   */
  cover(isUnseen = false, leave?: () => void): () => void {
    const cover: Cover = { isUnseen, isPersonal: this.isSignedIn(), leave };
    this.covers = [...this.covers, cover];
    return action(() => {
      this.covers = this.covers.filter((one) => one !== cover);
    });
  }

  /** For the back button, while the screen is covered. */
  leaveCovers() {
    if (this.covers.every(({ leave }) => leave)) for (const { leave } of this.covers) leave?.();
  }

  get isLoaderVisible() {
    return this.covers.some(({ isUnseen }) => !isUnseen);
  }

  get isAppBlocked() {
    return this.covers.some(({ isUnseen }) => isUnseen);
  }

  /** Opens the two-factor code sheet; the callback gets the code, or is never called when none is given. */
  get2FACode(callback?: (code: string) => void, purpose = '') {
    this.is2FAModalVisible = true;
    this.codePurpose = purpose;
    this.code.ask(callback);
  }

  closeModal(code?: string) {
    this.is2FAModalVisible = false;
    if (code) this.code.answer(code);
    else this.code.drop();
  }

  /** Opens the product chooser; the callback gets the choice, or null. */
  askForProduct(callback?: (product: ProductConfig | null) => void) {
    this.isProductChooserVisible = true;
    this.product.ask(callback);
  }

  closeProductChooser(product: ProductConfig | null = null) {
    this.isProductChooserVisible = false;
    this.product.answer(product);
  }

  /** Nothing stays above the screens, and what one person was asked is not left for the next to answer. */
  forgetAccount() {
    this.covers = this.covers.filter(({ isPersonal }) => !isPersonal);
    this.resubmissionLink = '';
    this.topNotification = null;
    this.closeModal();
    this.codePurpose = '';
    this.closeProductChooser();
    this.chooserData.onCloseChooserCallback?.();
    this.chooserData = { data: [] };
  }

  /** One banner at a time: while one is shown, another is dropped. */
  setTopNotification(notification: TopNotificationData | null) {
    if (!notification || !this.topNotification) this.topNotification = notification;
  }

  setIsLoaderVisible(value: boolean) {
    this.setOwnCover(false, value);
  }
  private setOwnCover(isUnseen: boolean, isWanted: boolean) {
    this.ownCovers.get(isUnseen)?.();
    this.ownCovers.delete(isUnseen);
    if (isWanted) this.ownCovers.set(isUnseen, this.cover(isUnseen));
  }
  setChartData(value: ChartData) {
    this.chartData = value;
  }
  setIsAutomaticFullscreenEnabled(value: boolean | null) {
    this.isAutomaticFullscreenEnabled = value;
  }
  setIsChartFullScreenMode(value: boolean) {
    this.isChartFullScreenMode = value;
  }
  setIsChartRefreshingNeeded(value: boolean) {
    this.chartRefreshingNeeded = value;
  }
  setTopMessageKey(value: AnyText | '') {
    this.topMessageKey = value;
  }
  setResubmissionLink(value: string) {
    this.resubmissionLink = value;
  }
  setResubmissionClosedValue(value: number) {
    this.resubmissionClosed = value;
  }
  setExchangeRates(value: Record<string, number>) {
    this.exchangeRates = value;
  }
  setIsAppBlocked(value: boolean) {
    this.setOwnCover(true, value);
  }
  setInAppUpdateModalVisible(value: boolean) {
    this.inAppUpdateModalVisible = value;
  }
  setReleaseData(value: ReleaseData | null) {
    this.releaseData = value;
  }
  setActiveFilter(value: Radio) {
    this.activeFilterWallet = value;
  }
  setIsAndroidFocus(value: boolean) {
    this.isAndroidFocus = value;
  }
  setWalletMode(value: WalletMode) {
    this.walletMode = value;
  }
  setIsScreenshotPreventionEnabled(value: boolean) {
    this.isScreenshotPreventionEnabled = value;
  }
  setIsTradingDemoWasShawn(value: boolean) {
    this.tradingDemoWasShawn = value;
  }
  setChooserData(value: ChooserData) {
    this.chooserData = value;
  }
  setIsBiometricAuthEnabled(value: boolean) {
    this.isBiometricAuthEnabled = value;
  }
}
