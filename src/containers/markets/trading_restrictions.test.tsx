/*
 * Runs the same checks for users with different restrictions: sending an order, saving a
 * subscription, opening screens from a market row, and rendering the four trading screens. A
 * restricted user must get the same reason everywhere, and an unrestricted user must get none.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { loadVerificationLevel } from '@/actions/account/load_account';
import { sendOrder } from '@/actions/orders/send_order';
import { saveSubscription } from '@/actions/recurring/save_subscription';
import type { MarketRow } from '@/services/market_row';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { AdvancedOrder } from './advanced_order/advanced_order';
import { AdvancedTrading } from './advanced_trading/advanced_trading';
import { Market } from './market/market';
import { SetOrder } from './set_order/set_order';
import { SimpleTrading } from './simple_trading/simple_trading';

const app = openScreen();

const BITCOIN = 1;
const IDENTITY = /Complete verification\s+process to trade/;
/**
 * The flag alone must not block a user: with the status 'VERIFIED' trading is allowed, while
 * 'PROCESSING' below leads to the message about the review.
 */
const vulnerable = {
  verificationTicket: { status: 'VERIFIED', verificationResults: [{}], potentiallyVulnerable: true },
};
const vulnerableInReview = {
  verificationTicket: { status: 'PROCESSING', verificationResults: [{}], potentiallyVulnerable: true },
};

/**
 * Name of the screen opened last, or undefined if there was no navigation since the mock was
 * cleared.
 */
const opened = () => app.navigation.navigate.mock.lastCall?.[0];
const placeBuyOrder = () => {
  // Read at call time, because each test case signs in another user.
  const AccountId = appStore.userStore.accountId;
  const order = { OMSId: 1, AccountId, InstrumentId: BITCOIN, Side: 0, OrderType: 1, Quantity: '0.001' };
  return act(() => sendOrder(appStore, order));
};

/**
 * Returns the names of two screens: the one that opens when the user taps a market's row, and the one that opens from
 * the row's menu.
 */
async function openFromRow(isAdvancedTradingOn: boolean) {
  act(() => appStore.marketStore.setIsAdvancedTradingOn(isAdvancedTradingOn));
  const marketMobile = { instrumentId: BITCOIN } as MarketRow;
  const row = app.show(
    <Market
      marketMobile={marketMobile}
      favorites={null}
      query=""
      index={0}
      setInstrumentAsFavorite={jest.fn()}
    />,
  );
  fireEvent.press(screen.getByText('Bitcoin'));
  const atTap = opened();
  // Without this, a menu action that opens nothing would seem to have opened the screen from the
  // tap.
  app.navigation.navigate.mockClear();
  fireEvent(screen.getByText('Bitcoin'), 'pressAction', { nativeEvent: { event: 'buy' } });
  row.unmount();
  return [atTap, opened()];
}

test.each([
  ['nora', {}, /temporarily locked/],
  ['oscar', {}, /profile review is past due/],
  ['emma', {}, /complete a brief assessment/],
  ['theo', {}, IDENTITY],
  ['theo', vulnerableInReview, /submitted for review/],
  ['iris', {}, IDENTITY],
  ['hugo', {}, IDENTITY],
  ['liam', {}, undefined],
  ['olivia', vulnerable, undefined],
])(
  'shows trading restrictions on every screen that can place orders: user %s, profile changes %j, message %p',
  async (name, profile, reason) => {
    const { control } = app.exchange;
    control.profile(name, profile as object);
    // Provides money for the order, so that a refusal can't come from an empty account.
    control.deposit(name, 'CAD', '5000');
    await app.signIn(name);
    await act(() => loadVerificationLevel(appStore));

    expect(await placeBuyOrder()).toEqual({ kind: reason ? 'not_sent' : 'placed' });
    if (reason) expect(await act(() => saveSubscription(appStore, {} as never))).toBe(false);
    // One alert comes from the order and one from the subscription.
    expect(app.getAlerts()).toEqual(reason ? Array(2).fill(expect.stringMatching(reason)) : []);

    // A tap opens the advanced screen even for a restricted user, but the menu's buy action then
    // opens nothing.
    expect(await openFromRow(true)).toEqual(['AdvancedTrading', reason ? undefined : 'SimpleTrading']);
    // With advanced trading off, a tap takes a restricted user to the advanced screen instead of
    // the simple one.
    expect(await openFromRow(false)).toEqual(
      reason ? ['AdvancedTrading', undefined] : ['SimpleTrading', 'SimpleTrading'],
    );
    // The alerts accumulate: the two from above, plus one for each call of `openFromRow`, make 4.
    expect(app.getAlerts()).toEqual(reason ? Array(4).fill(expect.stringMatching(reason)) : []);

    for (const Screen of [AdvancedTrading, SimpleTrading, SetOrder, AdvancedOrder]) {
      const page = app.show(<Screen />, { instrumentId: BITCOIN, side: 0 });
      // `getAllByText` throws if nothing matches, so it needs no `expect`.
      if (reason) screen.getAllByText(reason);
      expect(screen.queryAllByRole('button', { name: /^(Buy|Sell|Place buy order)/ }).length > 0).toBe(
        !reason,
      );
      page.unmount();
    }
    act(() => app.signOut());
  },
);
