import type { Request } from 'playwright-core';
import type { RouteName, RouteParams } from '@/navigation/routes/route_params';
import { type App, openApp } from './support/open_app';
import { openRoute } from './support/open_route';
import { signIn } from './support/sign_in';
import { until } from './support/until';

let app: App;
afterEach(() => app.close());

/** On their way to the back end. */
const requests = new Set<Request>();

async function open() {
  app = await openApp({ frozen: true });
  app.page.on('request', (request) => requests.add(request));
  app.page.on('requestfinished', (request) => requests.delete(request));
  app.page.on('requestfailed', (request) => requests.delete(request));
  await app.shown('Get started');
}

const BTC = 1;
const ETH = 2;
const nothing = () => undefined;
const stake = { productId: ETH, subscriptionId: 1, accountId: 1001, amount: '1.25' };
const plan = { apy: '3.15', payoutFrequency: 'WEEKLY', productId: ETH } as const;

const SIGNED_OUT = {
  Registration: { wasLoggedIn: false },
  Start: undefined,
  StartPrivacy: undefined,
  SignUp: undefined,
  VerifyEmail: { userName: 'lucas', password: 'Maple2027!', email: 'lucas@example.com' },
  SignIn: undefined,
  SignInBiometrics: { userName: 'olivia' },
  VerificationCode: undefined,
  ForgotPassword: undefined,
  Pin: undefined,
  ReceiveMail: undefined,
  PhoneNumber: undefined,
} satisfies Partial<RouteParams>;

const SIGNED_IN: Omit<Pick<RouteParams, RouteName>, keyof typeof SIGNED_OUT> = {
  Markets: undefined,
  AdvancedTrading: { instrumentId: 1 },
  SimpleTrading: { active: 'BTC' },
  AdvancedOrder: { instrumentId: 1 },
  SetOrder: { instrumentId: 1, side: 0 },
  SetOrderDemo: undefined,
  Wallets: undefined,
  WalletCurrency: { wallet: { productId: BTC } },
  WithdrawEntering: undefined,
  DepositEntering: undefined,
  DepositConfirmation: { value: 100, product: {} as never },
  WithdrawConfirmation: { value: 100, fee: 25 },
  SendReceive: { active: 'BTC', activeTabIndex: 0 },
  QRScanner: { onReceiveAddress: nothing },
  RecurringPurchase: undefined,
  DynamicPolicyDisclaimer: { policyData: { group: 'STAKING' as never, identifier: ETH }, action: nothing },
  Convert: undefined,
  AddBank: { callback: nothing },
  Staking: undefined,
  WalletStaking: { wallet: { productId: ETH } },
  RewardHistory: { productId: ETH },
  RedeemSuccess: { productId: ETH, amount: '1', days: 3, isCancellation: false },
  ChooseRedeemPolicy: stake,
  RedeemDisclaimer: stake,
  StakingSuccess: { ...plan, amount: '1' },
  PlanSelection: { productId: ETH, plans: [] },
  RedeemFunds: stake,
  RedeemConfirmation: stake,
  AddFundsStaking: { ...plan, id: 1 },
  Questionnaire: undefined,
  Settings: undefined,
  DisplayCurrency: undefined,
  NotificationSettings: undefined,
  SecurityAlerts: undefined,
  ChangePassword: undefined,
  SwitchAccounts: undefined,
  PersonalInformation: undefined,
  Contacts: undefined,
  Alerts: undefined,
  RecurringHistory: undefined,
  Invite: undefined,
  SendGift: undefined,
  SetAlert: undefined,
  AddTrustedContact: {},
  TrustedContact: undefined,
  AnnualReview: undefined,
  VerifyIdentity: undefined,
  SuccessIdentity: undefined,
  PolicyDisclaimer: { policies: ['RISK_DISCLOSURE'] },
  AgreeWithdrawal: { action: async () => true },
};

/** For a screen to ask for what it shows, and to draw what came. */
const MOMENT_MS = 100;

/** Settles once nothing is asked for any more. */
async function settle({ page, sent, answered }: App) {
  await page.waitForTimeout(MOMENT_MS);
  await until(() => !requests.size && sent.length === answered.length);
  await page.waitForTimeout(MOMENT_MS);
}
/** It holds others, and shows the first of them. */
const NAVIGATOR = 'Registration';

/** What is wrong with each route that doesn't open as it should. */
async function walk(routes: Partial<RouteParams>) {
  const wrong: Record<string, string> = {};
  for (const name of Object.keys(routes) as RouteName[]) {
    const front = await openRoute(app, name, routes[name]);
    if (front !== name && name !== NAVIGATOR) wrong[name] = `leads to ${front}`;
    await settle(app);
    if (await app.page.getByText('Something has gone wrong').count())
      return { ...wrong, [name]: 'crashes, and what follows was not opened' };
    if (await isPlaceholder(name)) wrong[name] = 'has no screen';
    const fault = app.faults.shift();
    if (fault) wrong[name] = fault;
  }
  return wrong;
}

/** It shows the route's name and nothing else. */
const isPlaceholder = (name: string) =>
  app.page
    .getByText(name, { exact: true })
    .evaluateAll(
      (texts, height) =>
        texts.some(({ parentElement: box }) => box?.childElementCount === 1 && box.clientHeight > height / 2),
      app.page.viewportSize()?.height ?? 0,
    );

test('every route of somebody signed out has its screen', async () => {
  await open();
  expect(await walk(SIGNED_OUT)).toEqual({});
});

test('every route of a customer has its screen', async () => {
  await open();
  await signIn(app, 'olivia');
  await app.shown('Bitcoin');
  expect(await walk(SIGNED_IN)).toEqual({});
});
