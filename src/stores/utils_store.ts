import { action, makeAutoObservable, observableRef } from 'mobx';
import type { ReleaseData } from '@/api/records/public';
import type { ProductConfig } from '@/config/web_config';
import type { AnyText } from '@/translations';
import { BannerMessages } from './banner_messages';
import type { ChooserData } from './chooser_data';
import type { TopNotificationData } from './notification';
import { PendingCallback } from './pending_callback';

/** Activity lists from which users can choose on the page of a currency's wallet. */
export enum Radio {
  Transactions = 0,
  Trades = 1,
  Withdrawals = 2,
  Deposits = 3,
}

/**
 * Value in the header of a currency's wallet: the currency's price or the user's balance. Users can switch between
 * them.
 */
export enum WalletMode {
  Price = 0,
  Balance = 1,
}

/** Time ranges of the charts on the page of a currency's wallet. */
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

/** Loader that blocks the screen until the code that showed it hides it. */
type Loader = {
  /** True if the loader blocks touches but isn't visible. */
  isInvisible: boolean;
  /** True if a user was signed in when the loader appeared. Signing out hides such a loader. */
  belongsToUser: boolean;
  /** Cancels the request for which the loader is shown. Undefined if the user can't cancel the request. */
  cancel?: () => void;
};

/** State of everything that appears above the screens, and the user's preferences for wallets and charts. */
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
  /** Text that tells the user what the two-factor code is for. */
  codePurpose = '';
  inAppUpdateModalVisible = false;
  releaseData: ReleaseData | null = null;
  exchangeRates: Record<string, number> = {};
  chooserData: ChooserData = { data: [] };

  readonly topMessages = new BannerMessages<AnyText>();
  readonly topNotifications = new BannerMessages<TopNotificationData>();

  private loaders: readonly Loader[] = [];
  /**
   * Functions that remove the loaders shown by `setLoader`. The key is true for the invisible loader, and false for the
   * visible one.
   */
  private setterLoaders = new Map<boolean, () => void>();
  private codeCallback = new PendingCallback<string>();
  private productCallback = new PendingCallback<ProductConfig | null>();

  constructor(private isSignedIn = () => false) {
    makeAutoObservable<this, 'loaders' | 'setterLoaders' | 'isSignedIn' | 'codeCallback' | 'productCallback'>(
      this,
      {
        loaders: observableRef,
        setterLoaders: false,
        isSignedIn: false,
        chartData: observableRef,
        releaseData: observableRef,
        topMessages: false,
        topNotifications: false,
        exchangeRates: observableRef,
        chooserData: observableRef,
        codeCallback: false,
        productCallback: false,
      },
      { autoBind: true },
    );
  }

  /** Shows a loader that blocks the screen until the returned function is called. Signing out also hides it. */
  showLoader(isInvisible = false, cancel?: () => void): () => void {
    const loader: Loader = { isInvisible, belongsToUser: this.isSignedIn(), cancel };
    this.loaders = [...this.loaders, loader];
    return action(() => {
      this.loaders = this.loaders.filter((one) => one !== loader);
    });
  }

  /**
   * Handles the back button. Cancels all requests that block the screen, but only if the user may cancel every one of
   * them.
   */
  cancelLoaders() {
    if (this.loaders.every(({ cancel }) => cancel)) for (const { cancel } of this.loaders) cancel?.();
  }

  get isLoaderVisible() {
    return this.loaders.some(({ isInvisible }) => !isInvisible);
  }

  get isAppBlocked() {
    return this.loaders.some(({ isInvisible }) => isInvisible);
  }

  /** Opens the sheet for a two-factor code. Calls `callback` with the code, unless the user closes the sheet. */
  get2FACode(callback?: (code: string) => void, purpose = '') {
    this.is2FAModalVisible = true;
    this.codePurpose = purpose;
    this.codeCallback.set(callback);
  }

  closeModal(code?: string) {
    this.is2FAModalVisible = false;
    if (code) this.codeCallback.call(code);
    else this.codeCallback.clear();
  }

  /**
   * Opens the product chooser. Calls `callback` with the selected product, or with null if the user closes the chooser.
   */
  askForProduct(callback?: (product: ProductConfig | null) => void) {
    this.isProductChooserVisible = true;
    this.productCallback.set(callback);
  }

  closeProductChooser(product: ProductConfig | null = null) {
    this.isProductChooserVisible = false;
    this.productCallback.call(product);
  }

  /**
   * Closes all sheets, banners and loaders of the user. Otherwise, the next user could answer a question that was meant
   * for the previous one.
   */
  clearSession() {
    this.loaders = this.loaders.filter(({ belongsToUser }) => !belongsToUser);
    this.resubmissionLink = '';
    this.topNotifications.clear();
    this.closeModal();
    this.codePurpose = '';
    this.closeProductChooser();
    this.chooserData.onCloseChooserCallback?.();
    this.chooserData = { data: [] };
  }

  /** The newest message. It may still be waiting for the previous message to close. */
  get topMessageKey(): AnyText {
    return this.topMessages.newest ?? '';
  }
  /** Shows a message. An empty string removes all messages. */
  setTopMessageKey(value: AnyText) {
    if (value) this.topMessages.add(value);
    else this.topMessages.clear();
  }

  get topNotification(): TopNotificationData | null {
    return this.topNotifications.visible ?? null;
  }
  /** Shows a banner. Null removes all banners. */
  setTopNotification(notification: TopNotificationData | null) {
    if (notification) this.topNotifications.add(notification);
    else this.topNotifications.clear();
  }

  setIsLoaderVisible(value: boolean) {
    this.setLoader(false, value);
  }
  private setLoader(isInvisible: boolean, isActive: boolean) {
    this.setterLoaders.get(isInvisible)?.();
    this.setterLoaders.delete(isInvisible);
    if (isActive) this.setterLoaders.set(isInvisible, this.showLoader(isInvisible));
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
    this.setLoader(true, value);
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
