import type { PriceMovementConditionType } from '@/api/enums/price_alerts';
import type { PolicyType } from '@/api/enums/user';
import type { AlertNotification } from '@/api/records/price_alerts';
import type { RecurringSubscriptionRecord } from '@/api/records/recurring_purchases';
import type { TrustedContact } from '@/api/records/trusted_contacts';
import type { SCREENS_CONFIG } from '@/config/screens_config';
import type { ProductConfig } from '@/config/web_config';
import type { StakingRoutes } from './staking_routes';

type Screens = typeof SCREENS_CONFIG;
type NameIn<Area> = Area[keyof Area];

/** Every route that a screen stands behind. */
export type RouteName = { [Area in keyof Screens]: NameIn<Screens[Area]> }[keyof Screens];

/** Without an asset it is bitcoin. */
export type SendReceiveParams = {
  /** The asset's symbol. */
  active?: string;
  /** 0 receives, all else sends. */
  activeTabIndex?: number;
  /** What there is to send, until the positions are known. */
  balance?: number;
  /** The network's account provider. */
  providerId?: number;
  /** For that network alone. */
  defaultAddress?: string;
  defaultTag?: string;
};

/** Without an asset and a currency the alert is about bitcoin in CAD. */
export type SetAlertParams = {
  /** Changes the alert of this id; else there will be a new one. */
  isUpdating?: boolean;
  id?: string;
  /** Of the alert that is changed. */
  defaultValue?: number;
  defaultCondition?: PriceMovementConditionType;
  notification?: Partial<AlertNotification>;
  /** Symbols. */
  defaultAsset?: string;
  defaultFiatAsset?: string;
  /** Runs once the alert is saved, or may be. */
  callback?: () => void;
};

/** What routes are given; those that are missing here take nothing. */
type Known = StakingRoutes & {
  /** The address is known right after the sign-up only. */
  VerifyEmail: { userName: string; password: string; email?: string };
  /** The action goes on with what the policies stood before. */
  PolicyDisclaimer: { policies: readonly PolicyType[]; action?: () => void };
  /** The action tells whether the agreement was recorded. */
  AgreeWithdrawal: { action: () => Promise<boolean> };
  SignIn: { disableBackButton?: boolean } | undefined;
  /** True after a choice among the saved users: the stored user record may be another one's. */
  SignInBiometrics: { userName: string };
  SimpleTrading: {
    /** The asset's symbol, and the currency it is priced in. */
    active?: string;
    activeFiat?: string;
    isModalType?: boolean;
    /** 0 buys, 1 sells. */
    activeTabIndex?: number;
  };
  /** The icon is the asset's picture. A default side opens the order page soon after. */
  AdvancedTrading: { instrumentId: number; icon?: string; buyDefault?: boolean; sellDefault?: boolean };
  /** Without a type it begins with a market order. A price is taken as the books show it. */
  SetOrder: { instrumentId: number; side: number; price?: string; orderType?: number };
  AdvancedOrder: { instrumentId: number; activeTabIndex?: number; price?: string; orderType?: number };
  /** Without a contact it adds one; the action runs once it was saved. */
  AddTrustedContact: { contact?: TrustedContact; next?: () => void };
  Registration: { wasLoggedIn: boolean };
  SendReceive: SendReceiveParams | undefined;
  QRScanner: { onReceiveAddress: (text: string) => void } | undefined;
  /** The card of a product will do; the sheet can open over the chart. */
  WalletCurrency: { wallet: { productId: number }; stakingDefault?: boolean };
  DepositEntering: { productId?: number } | undefined;
  DepositConfirmation: { value: number; product: ProductConfig };
  /** In Canadian dollars; the fee is only shown. */
  WithdrawConfirmation: { value: number; fee: number } | undefined;
  /** The callback runs once an account may have been added. */
  AddBank: { callback: () => void };
  SetAlert: SetAlertParams | undefined;
  /** With a stored subscription it changes that one. Without an asset it asks for one. */
  RecurringPurchase: (Partial<RecurringSubscriptionRecord> & { productId?: number }) | undefined;
  /** The yearly check leads through all tabs; the pop-up thanks for one that is done already. */
  PersonalInformation: { yearlyCheck?: boolean; turnOnPopup?: boolean } | undefined;
};

export type RouteParams = {
  [Name in RouteName | 'Main' | 'Tabs']: Name extends keyof Known ? Known[Name] : undefined;
};

/** The arguments of a navigation: a route whose parameters are all optional may go without. */
export type RouteArguments<Name extends keyof RouteParams> = undefined extends RouteParams[Name]
  ? [name: Name, params?: RouteParams[Name]]
  : [name: Name, params: RouteParams[Name]];

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RouteParams {}
  }
}
