/*
 * Runs each kind of money request against the test exchange with an unreadable reply, and checks
 * that it is carried out exactly once and isn't described to the user as refused or unsent. Each
 * entry of `CASES` pairs a function that sends a request with one that counts its effect on the
 * exchange. The shared test body counts, garbles the reply, sends, and counts again. All cases use
 * the same account and run in table order, so orders and balances carry over from one case to the
 * next.
 */
import { act, waitFor } from '@testing-library/react-native';
import { autorun } from 'mobx';
import { RestApiService } from '@/services/rest_api_service';
import type { Quote } from '@/services/trading/quote';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { pressAlertButton } from '../../../test/press_alert';
import { getConversionPair } from '../conversion/conversion_pair';
import { convert } from '../conversion/convert';
import { requestQuote } from '../conversion/request_quote';
import { sendTicket } from '../funds/send_ticket';
import { giveGift } from '../gifts/give_gift';
import { followOrders } from '../orders/follow_orders';
import { sendOrder } from '../orders/send_order';
import { saveSubscription } from '../recurring/save_subscription';
import { stake } from '../staking/stake';

const app = openScreen({ as: 'noah' });

const OMSId = 1;
const ETH = 2;
const SOL = 3;
const ADDRESS = '0x52908400098527886E0F7030069857D2E4169EE7';

const accountId = () => appStore.userStore.accountId;

/** Closes each dialog as soon as it opens. */
beforeEach(() => {
  // Without this, code that awaits a dialog, such as `lookUpLostReply`, would never continue. The
  // microtask delays the press until the code that opened the dialog has finished its synchronous
  // work.
  app.alert.mockImplementation((_title, _text, buttons) => {
    queueMicrotask(() => act(() => pressAlertButton(buttons?.[0])));
  });
});

const limitOrder = (LimitPrice: string) => ({
  ...{ OMSId, AccountId: accountId(), InstrumentId: 1, Side: 0, OrderType: 2, TimeInForce: 1 },
  ...{ Quantity: '0.001', LimitPrice },
});
const countOrders = async () =>
  (await WebSocketManager.request('GetOrderHistory', { OMSId, AccountId: accountId() })).length;

/**
 * Replaces the first open order, such as one left by the `order` case, which comes earlier in the
 * table. If no order is open, the request carries id 0.
 */
async function replaceOrder() {
  const [open] = await WebSocketManager.request('GetOpenOrders', { OMSId, AccountId: accountId() });
  return sendOrder(appStore, { ...limitOrder('41000'), OrderIdToReplace: open?.OrderId ?? 0 });
}

function withdraw() {
  const ids = { accountProviderId: 20, TemplateType: 'ETH' };
  const form = {
    UserId: appStore.userStore.userData?.userId,
    sardineSessionKey: '',
    TemplateType: 'ETH',
  };
  const templateForm = JSON.stringify({ ...form, Comment: '', ExternalAddress: ADDRESS, Tag: null });
  return sendTicket(appStore, {
    ...{ productId: ETH, amount: '0.1', address: ADDRESS, place: ADDRESS, done: () => undefined },
    build: () => ({ OMSId, accountId: accountId(), productId: ETH, amount: '0.1', ...ids, templateForm }),
  });
}
/**
 * Reads a single page, so the count can't rise above 50.
 */
const countWithdrawals = async () => {
  const page = { OmsId: OMSId, accountId: accountId(), startIndex: 0, limit: 50, productId: ETH };
  return (await WebSocketManager.request('GetWithdrawTickets', page)).length;
};

async function convertQuote() {
  const pair = getConversionPair() as NonNullable<ReturnType<typeof getConversionPair>>;
  return convert(appStore, pair, (await requestQuote(appStore, pair, '100')) as Quote);
}
/**
 * Returns 0 if the account has no position in the product.
 */
const held = async (symbol: string) => {
  const positions = await WebSocketManager.request('GetAccountPositions', {
    OMSId,
    accountId: accountId(),
  });
  return positions.find(({ ProductSymbol }) => ProductSymbol === symbol)?.Amount ?? 0;
};

const sendGift = () =>
  giveGift(appStore, {
    ...{ amount: 1, email: 'olivia@example.com', note: '', productId: SOL },
    gift: { event: 'BIRTHDAY', img: 'birthday_1.png' },
  });

/**
 * `saveSubscription` also returns true when a new purchase stays unconfirmed, so the result alone
 * doesn't prove that it was saved. The count does.
 */
const purchase = () =>
  saveSubscription(appStore, {
    ...{ name: 'Savings', amount: 100, interval: { type: 'DAILY', time: 600 } },
    items: [{ instrumentId: 1, percent: 100 }],
  });
const countPurchases = async () => {
  const { recurringPurchasesApi } = RestApiService;
  return (await recurringPurchasesApi.recurringPurchasesGetSubscriptions(accountId()))?.data.length ?? 0;
};

const stakeSolana = () => stake(appStore, { productId: SOL, id: 3, amount: '2' });

type Case = {
  method: string;
  send: () => Promise<unknown>;
  /** Returns how many of the test case's requests the exchange has carried out. */
  count: () => Promise<number>;
  /** Result of `send` if the exchange carries out the request, but its reply is unreadable. */
  outcome: unknown;
};

const placed = { kind: 'placed' };
const CASES: Record<string, Case> = {
  order: {
    ...{ method: 'SendOrder', count: countOrders, outcome: placed },
    send: () => sendOrder(appStore, limitOrder('40000')),
  },
  'replacement order': {
    ...{ method: 'CancelReplaceOrder', count: countOrders, outcome: placed },
    send: replaceOrder,
  },
  withdrawal: {
    ...{ method: 'CreateWithdrawTicket', send: withdraw, count: countWithdrawals, outcome: true },
  },
  conversion: {
    ...{ method: 'convertAssets', send: convertQuote, outcome: true },
    // Spending raises this count, because the balance is negated. If 100 USD are converted, a
    // balance that falls from 1000 to 900 moves the count from -10 to -9, which is one request.
    // The divisor must match the amount in `convertQuote`.
    count: async () => -(await held('USD')) / 100,
  },
  gift: {
    ...{ method: 'transferFundsSend', send: sendGift, outcome: 'lost' },
    count: async () => -(await held('SOL')),
  },
  'recurring purchase': {
    ...{ method: 'recurringPurchasesCreateSubscription', send: purchase, count: countPurchases },
    outcome: true,
  },
  stake: {
    ...{ method: 'stakingStake', send: stakeSolana, outcome: 'lost' },
    // Each stake takes 2 SOL, so half the drop in the balance is the number of requests.
    count: async () => -(await held('SOL')) / 2,
  },
};

beforeAll(async () => {
  app.exchange.control.deposit('noah', 'USD', 1000);
  app.exchange.control.deposit('noah', 'CAD', 1000);
  followOrders(appStore);
  // `sendOrder` copies the ids of known orders from `latestOrders`, so wait until they have
  // loaded.
  await waitFor(() => expect(appStore.tradingStore.latestOrders).toBeDefined());
  const { utilsStore } = appStore;
  autorun(() => {
    // Enters the code whenever the 2FA dialog opens. The timeout closes the dialog after the
    // change that opened it, not during it.
    if (utilsStore.is2FAModalVisible)
      setTimeout(() => utilsStore.closeModal(app.exchange.control.code('noah')), 0);
  });
});

test.each(Object.entries(CASES))(
  'if the reply to a request is unreadable, neither repeats the request nor reports it as refused: %s',
  async (_, { method, send, count, outcome }) => {
    const before = await count();
    app.exchange.control.garble(method);
    expect(await send()).toEqual(outcome);
    // A difference of 0 would mean that the request wasn't carried out, and 2 that it was
    // repeated. The comparison is approximate because some counts are calculated from balances.
    expect((await count()) - before).toBeCloseTo(1);
    // Joins the titles and messages of the recorded alerts into one text, so that a forbidden word
    // is found in either.
    const texts = app.alert.mock.calls.flat().join();
    expect(texts).not.toMatch(/refused|rejected|not sent|not placed|unexpected/i);
  },
);
