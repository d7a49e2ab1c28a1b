import type { PolicyType } from '@/api/enums/user';
import type { SCREENS_CONFIG } from '@/config/screens_config';

type Screens = typeof SCREENS_CONFIG;
type NameIn<Area> = Area[keyof Area];

/** Every route that a screen stands behind. */
export type RouteName = { [Area in keyof Screens]: NameIn<Screens[Area]> }[keyof Screens];

/** What routes are given. A route that is missing here has no screen yet, and takes anything. */
type Known = {
  /** The address is known right after the sign-up only. */
  VerifyEmail: { userName: string; password: string; email?: string };
  /** The action goes on with what the policies stood before. */
  PolicyDisclaimer: { policies: readonly PolicyType[]; action?: () => void };
  /** The action tells whether the agreement was recorded. */
  AgreeWithdrawal: { action: () => Promise<boolean> };
  SignIn: { disableBackButton?: boolean } | undefined;
  /** True after a choice among the saved users: the stored user record may be another one's. */
  SignInBiometrics: { userName: string; shouldUpdateUserData?: boolean };
  SimpleTrading: {
    /** The asset's symbol, and the currency it is priced in. */
    active?: string;
    activeFiat?: string;
    isModalType?: boolean;
    /** 0 buys, 1 sells. */
    activeTabIndex?: number;
  };
  Registration: { wasLoggedIn: boolean };
  Markets: undefined;
  Wallets: undefined;
  Staking: undefined;
  Settings: undefined;
};

export type RouteParams = {
  [Name in RouteName | 'Main' | 'Tabs']: Name extends keyof Known ? Known[Name] : object | undefined;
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
