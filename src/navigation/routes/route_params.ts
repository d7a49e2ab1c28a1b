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

/** The name of every screen's route. */
export type RouteName = { [Area in keyof Screens]: NameIn<Screens[Area]> }[keyof Screens];

export type SimpleTradingParams = {
  /** The asset's symbol. */
  active?: string;
  /** The symbol of the currency that the asset is priced in. */
  activeFiat?: string;
  isModalType?: boolean;
  /** 1 opens the sell side, any other value the buy side. */
  activeTabIndex?: number;
};

/** `wallet` is any record of the product. `stakingDefault` opens the activity sheet over the chart. */
export type WalletCurrencyParams = { wallet: { productId: number }; stakingDefault?: boolean };

export type DepositEnteringParams = { productId?: number };
export type DepositConfirmationParams = { value: number; product: ProductConfig };

/** Amount and fee in Canadian dollars. The fee is only displayed. */
export type WithdrawConfirmationParams = { value: number; fee: number };

/** `callback` runs when a bank account may have been added. */
export type AddBankParams = { callback: () => void };

export type SendReceiveParams = {
  /** The asset's symbol; bitcoin by default. */
  active?: string;
  /** 0 opens the receiving side, any other value the sending side. */
  activeTabIndex?: number;
  /** The amount available to send, shown until the balances have loaded. */
  balance?: number;
  /** The account provider of the chosen network. */
  providerId?: number;
  /** An address on the network of `providerId`. */
  defaultAddress?: string;
  defaultTag?: string;
};

/** By default, the alert is for the price of bitcoin in CAD. */
export type SetAlertParams = {
  /** True to edit the alert with this `id`, otherwise a new one is created. */
  isUpdating?: boolean;
  id?: string;
  /** The edited alert's price. */
  defaultValue?: number;
  defaultCondition?: PriceMovementConditionType;
  notification?: Partial<AlertNotification>;
  /** The asset's symbol. */
  defaultAsset?: string;
  /** The currency's symbol. */
  defaultFiatAsset?: string;
  /** Runs when the alert may have been saved. */
  callback?: () => void;
};

/** Subscription to edit. Without an `_id`, a new one is created, for the product if there is one. */
export type RecurringPurchaseParams = Partial<RecurringSubscriptionRecord> & { productId?: number };

/** `yearlyCheck` leads the user through all tabs. `turnOnPopup` thanks the user after the yearly check. */
export type PersonalInformationParams = { yearlyCheck?: boolean; turnOnPopup?: boolean };

/** Contact to edit. Without one, a new contact is added. `next` runs when the contact has been saved. */
export type AddTrustedContactParams = { contact?: TrustedContact; next?: () => void };

/** Parameters by route. Routes that are missing here take none. */
type Known = StakingRoutes & {
  /** `email` is known only right after the sign-up. */
  VerifyEmail: { userName: string; password: string; email?: string };
  /** `action` runs once the user has agreed to the policies. */
  PolicyDisclaimer: { policies: readonly PolicyType[]; action?: () => void };
  /** `action` returns whether the agreement was recorded. */
  AgreeWithdrawal: { action: () => Promise<boolean> };
  SignIn: { disableBackButton?: boolean } | undefined;
  /** Name of the chosen user. The stored user record may belong to another user. */
  SignInBiometrics: { userName: string };
  SimpleTrading: SimpleTradingParams;
  /** `icon` is the asset's image. `buyDefault` and `sellDefault` open the order page after a moment. */
  AdvancedTrading: { instrumentId: number; icon?: string; buyDefault?: boolean; sellDefault?: boolean };
  /** By default, the page creates a market order. `price` has the format of the order book. */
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

/** The arguments of `navigate`. Parameters can be left out if all of them are optional. */
export type RouteArguments<Name extends keyof RouteParams> = undefined extends RouteParams[Name]
  ? [name: Name, params?: RouteParams[Name]]
  : [name: Name, params: RouteParams[Name]];

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RouteParams {}
  }
}
