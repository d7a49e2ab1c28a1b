import type { PriceMovementConditionType } from '@/api/enums/price_alerts';
import type { PolicyType } from '@/api/enums/user';
import type { AlertNotification } from '@/api/records/price_alerts';
import type { RecurringSubscriptionRecord } from '@/api/records/recurring_purchases';
import type { UserTrustedContact } from '@/api/records/trusted_contacts';
import type { SCREENS_CONFIG } from '@/config/screens_config';
import type { ProductConfig } from '@/config/web_config';
import type { StakingRoutes } from './staking_routes';

type Screens = typeof SCREENS_CONFIG;
type NameIn<Area> = Area[keyof Area];

/** Name of a screen's route. */
export type RouteName = { [Area in keyof Screens]: NameIn<Screens[Area]> }[keyof Screens];

export type SimpleTradingParams = {
  /** Symbol of the crypto-asset to trade. */
  active?: string;
  /** Symbol of the currency in which the asset is priced. */
  activeFiat?: string;
  isModalType?: boolean;
  /** 1 opens the page for selling, any other value the page for buying. */
  activeTabIndex?: number;
};

/**
 * Parameters of the wallet page of an asset. The page uses only the product id of `wallet`. If `stakingDefault` is
 * true, the sheet with the list of transactions covers the chart when the page opens.
 */
export type WalletCurrencyParams = { wallet: { productId: number }; stakingDefault?: boolean };

export type DepositEnteringParams = { productId?: number };
export type DepositConfirmationParams = { value: number; product: ProductConfig };

/**
 * Amount and fee of a withdrawal in Canadian dollars. The confirmation page shows the fee, but doesn't send it to the
 * exchange.
 */
export type WithdrawConfirmationParams = { value: number; fee: number };

/** `callback` is called after the user has submitted a new bank account. */
export type AddBankParams = { callback: () => void };

export type SendReceiveParams = {
  /** Symbol of the crypto-asset. Default: bitcoin. */
  active?: string;
  /** 0 opens the page for receiving, any other value the page for sending. */
  activeTabIndex?: number;
  /** Amount that the user can send. Shown until the account's balances have loaded. */
  balance?: number;
  /** Id of the network that is selected when the page opens, such as Ethereum or Polygon. */
  providerId?: number;
  /** Address of the recipient, on the network of `providerId`. */
  defaultAddress?: string;
  defaultTag?: string;
};

/**
 * Parameters of the page on which the user creates or edits a price alert. By default, the page creates an alert for
 * the price of bitcoin in Canadian dollars.
 */
export type SetAlertParams = {
  /** True to edit the price alert with the given `id`. Otherwise, a new alert is created. */
  isUpdating?: boolean;
  id?: string;
  /** Price of the edited alert. */
  defaultValue?: number;
  defaultCondition?: PriceMovementConditionType;
  notification?: Partial<AlertNotification>;
  /** Symbol of the asset whose price the alert watches. */
  defaultAsset?: string;
  /** Symbol of the currency in which the asset is priced. */
  defaultFiatAsset?: string;
  /** Called when the alert has been saved, so that the caller can reload its list of alerts. */
  callback?: () => void;
};

/**
 * Recurring purchase to edit. If `_id` is missing, the page creates a new recurring purchase instead, and `productId`
 * is the asset to buy.
 */
export type RecurringPurchaseParams = Partial<RecurringSubscriptionRecord> & { productId?: number };

/**
 * Parameters of the page for personal information. `yearlyCheck` starts the yearly review, in which the user confirms
 * the contents of each tab. `turnOnPopup` shows a message that thanks the user after the review.
 */
export type PersonalInformationParams = { yearlyCheck?: boolean; turnOnPopup?: boolean };

/**
 * Trusted contact to edit. If `contact` is missing, the page adds a new contact. `next` runs when the contact has been
 * saved.
 */
export type AddTrustedContactParams = { contact?: UserTrustedContact; next?: () => void };

/** Parameters of each route. Routes that are missing from this type have no parameters. */
type Known = StakingRoutes & {
  /** `email` is only known if the user has just signed up. */
  VerifyEmail: { userName: string; password: string; email?: string };
  /** `action` runs once the user has agreed to the policies. */
  PolicyDisclaimer: { policies: readonly PolicyType[]; action?: () => void };
  /** `action` records that the user agrees to the risk of withdrawals, and returns true if this was successful. */
  AgreeWithdrawal: { action: () => Promise<boolean> };
  SignIn: { disableBackButton?: boolean } | undefined;
  /** `userName` is the user who wants to sign in. The stored user record may belong to a different user. */
  SignInBiometrics: { userName: string };
  SimpleTrading: SimpleTradingParams;
  /**
   * `icon` is the URL of the asset's image. If `buyDefault` or `sellDefault` is true, the page for a buy order or a
   * sell order opens by itself, shortly after the trading page.
   */
  AdvancedTrading: { instrumentId: number; icon?: string; buyDefault?: boolean; sellDefault?: boolean };
  /**
   * `price` is a string in the format of the order book, such as "128,489.18". If `orderType` is missing, the page
   * creates a market order.
   */
  SetOrder: { instrumentId: number; side: number; price?: string; orderType?: number };
  AdvancedOrder: { instrumentId: number; activeTabIndex?: number; price?: string; orderType?: number };
  AddTrustedContact: AddTrustedContactParams;
  Registration: { wasLoggedIn: boolean };
  SendReceive: SendReceiveParams | undefined;
  QRScanner: { onReceiveAddress: (text: string) => void } | undefined;
  WalletCurrency: WalletCurrencyParams;
  DepositEntering: DepositEnteringParams | undefined;
  DepositConfirmation: DepositConfirmationParams;
  WithdrawConfirmation: WithdrawConfirmationParams | undefined;
  AddBank: AddBankParams;
  SetAlert: SetAlertParams | undefined;
  RecurringPurchase: RecurringPurchaseParams | undefined;
  PersonalInformation: PersonalInformationParams | undefined;
};

export type RouteParams = {
  [Name in RouteName | 'Main' | 'Tabs']: Name extends keyof Known ? Known[Name] : undefined;
};

/** Arguments of `navigate`. The parameters can be omitted if all of them are optional. */
export type RouteArguments<Name extends keyof RouteParams> = undefined extends RouteParams[Name]
  ? [name: Name, params?: RouteParams[Name]]
  : [name: Name, params: RouteParams[Name]];

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RouteParams {}
  }
}
