/*
 * Sends withdrawals as the form does, enters the two-factor code in the sheet, and counts the
 * tickets on a simulated exchange to see what really arrived. Later tests lose the request or the
 * reply, or hand a stored record straight to the lookup with a made-up ticket list. A send waits
 * for the code sheet, so it has to be started before the code is entered and awaited only
 * afterwards. Ticket counts are relative to the number read before each test.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, waitFor } from '@testing-library/react-native';
import { parsePage } from '@/services/parse_list';
import { parseWithdrawTicket } from '@/services/trading/engine_tickets';
import { WebSocketManager } from '@/services/web_socket_manager';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { lookUpLostReplies } from '../lost_replies';
import { lookUpLostTicket } from './lost_ticket';
import { sendTicket } from './send_ticket';
import { isMatchingTicket } from './withdraw_tickets';

const app = openScreen({ as: 'noah' });

const ETH = 2;
const NETWORK = 20;
/**
 * Mixed case on purpose: a later test compares it with the same address in lower case.
 */
const ADDRESS = '0x52908400098527886E0F7030069857D2E4169EE7';

const done = jest.fn();

/** Withdraws ether, as the send form does. */
function send(more: object = {}, ExternalAddress = ADDRESS) {
  const { accountId, userData } = appStore.userStore;
  const form = { UserId: userData?.userId, sardineSessionKey: '', TemplateType: 'ETH', Comment: '' };
  const templateForm = JSON.stringify({ ...form, ExternalAddress, Tag: null });
  const ids = { accountProviderId: NETWORK, TemplateType: 'ETH' };
  // The payload says "0.1" while the form below says "0.10". Matching a ticket to a withdrawal
  // must therefore compare amounts as numbers, not as text.
  const build = () => ({ OMSId: 1, accountId, productId: ETH, amount: '0.1', ...ids, templateForm });
  // `more` is spread last, so a test can replace any field or add one, such as `check`.
  return sendTicket(appStore, {
    ...{ productId: ETH, amount: '0.10', address: ExternalAddress, place: ExternalAddress, build, done },
    ...more,
  });
}

const { stringContaining } = expect;
/**
 * Waits for the sheet first, because the code can only be handed over by closing it. An empty code
 * stands for a user who closes the sheet without entering one. The default code is computed at
 * each call, not once for the file.
 */
const enterCode = async (code = app.exchange.control.code('noah')) => {
  const { utilsStore } = appStore;
  await waitFor(() => expect(utilsStore.is2FAModalVisible).toBe(true));
  act(() => utilsStore.closeModal(code));
};
/**
 * Asks for at most 50 tickets. Comparing lengths works only while the account has fewer than that.
 */
const tickets = async () => {
  const page = {
    OmsId: 1,
    accountId: appStore.userStore.accountId,
    startIndex: 0,
    limit: 50,
    productId: ETH,
  };
  return WebSocketManager.request('GetWithdrawTickets', page);
};
const isLoaderVisible = () => appStore.utilsStore.isLoaderVisible;

let before = 0;
beforeEach(async () => {
  if (!appStore.authStore.isSocketSessionConnected) await app.connect();
  before = (await tickets()).length;
});

// Only one code is entered for the two calls. If the second call opened a sheet of its own, it
// would stay open and `Promise.all` would never finish.
test('requests only one withdrawal on a double tap', async () => {
  const both = [send(), send()];
  await enterCode();
  expect(isLoaderVisible()).toBe(true);
  await Promise.all(both);
  expect(isLoaderVisible()).toBe(false);
  expect(app.getAlerts()).toEqual(['You are almost done! Please check your email to confirm withdrawal']);
  await app.pressAlert();
  expect(done).toHaveBeenCalledTimes(1);
  // The new ticket is expected at the head of the list, so the rest must number exactly as many as
  // before.
  const [first, ...others] = await tickets();
  expect([first?.Status, others.length]).toEqual(['Pending2Fa', before]);
});

// Each row gives a way to stop a withdrawal and the alerts it may cause. Where the user closed the
// sheet or the check returned false, there is nothing to explain, so no alert is expected. The row
// with the failed check enters no code, because its send finishes without one.
test.each<[string, () => Promise<unknown>, string[]]>([
  ['a wrong two-factor code', () => Promise.all([send(), enterCode('000000')]), ['2FA code is invalid']],
  ['a closed code sheet', () => Promise.all([send(), enterCode('')]), []],
  ['a failed check of the withdrawal', () => send({ check: async () => false }), []],
  ['a refusal by the exchange', () => Promise.all([send({}, 'nowhere'), enterCode()]), ['Invalid address']],
  [
    'an attempt to load earlier withdrawals that fails',
    () => {
      // Without the list of earlier tickets, a lost withdrawal couldn't be told from an older one,
      // so `fileTicket` refuses to send.
      app.exchange.control.refuse('GetWithdrawTickets');
      return Promise.all([send(), enterCode()]);
    },
    [stringContaining('the exchange could not tell us your earlier withdrawals')],
  ],
])("sends no withdrawal after %s, and doesn't block the next attempt", async (_, attempt, expected) => {
  await attempt();
  expect(app.getAlerts()).toEqual(expected);
  expect(isLoaderVisible()).toBe(false);
  // Has to come before the tickets are counted, because one row makes the exchange refuse the very
  // request that counts them.
  app.exchange.control.restore();
  expect(await tickets()).toHaveLength(before);
  // A second complete withdrawal shows that the failed attempt has released its lock.
  await Promise.all([send(), enterCode()]);
  await app.waitForAlert('You are almost done!');
});

test('loads the earlier withdrawals while the user enters the two-factor code', async () => {
  const { control } = app.exchange;
  const request = jest.spyOn(WebSocketManager, 'request');
  const sent = send();
  await waitFor(() => expect(request).toHaveBeenCalledTimes(1));
  // Waits until the list has arrived. Only then can the next line silence further requests for it
  // without affecting this one.
  expect(await request.mock.results[0]?.value).toHaveLength(before);
  // From here on, a second request for the tickets would get no answer. The withdrawal can succeed
  // only with the list loaded before the code was entered.
  control.silence('GetWithdrawTickets');
  await enterCode();
  expect(await sent).toBe(true);
});

test('sends a withdrawal even if the connection was lost while the user was looking up the two-factor code', async () => {
  const { control } = app.exchange;
  // The early request for the tickets never gets its answer, and the connection then drops under
  // it. The withdrawal succeeds only if the list is loaded again after the reconnection.
  control.silence('GetWithdrawTickets');
  const sent = send();
  await waitFor(() => expect(appStore.utilsStore.is2FAModalVisible).toBe(true));
  control.dropSockets();
  await waitFor(() => expect(appStore.authStore.isSocketSessionConnected).toBe(false));
  control.restore();
  await app.connect();
  await enterCode();
  expect(await sent).toBe(true);
});

test('never sends a withdrawal that the user has confirmed while offline', async () => {
  app.exchange.control.dropSockets();
  await waitFor(() => expect(appStore.authStore.isSocketSessionConnected).toBe(false));
  await send();
  expect(app.getAlerts()).toEqual([stringContaining('Withdrawal not sent')]);
  // Connecting again would deliver a request that had been queued while offline. The unchanged
  // count shows that none was.
  await app.connect();
  expect(await tickets()).toHaveLength(before);
});

/** Drops the next withdrawal request before it reaches the exchange. Resolves when the request has been dropped. */
const loseRequest = () =>
  new Promise<void>((isSent) => {
    const write = WebSocketManager.send.bind(WebSocketManager);
    const spy = jest.spyOn(WebSocketManager, 'send').mockImplementation((method, payload) => {
      // Other requests, such as the one for the ticket list, must still get through.
      if (method !== 'CreateWithdrawTicket') return write(method, payload);
      WebSocketManager.eventIdentifier += 2;
      // Removes the spy after one dropped request, so that a later withdrawal is sent normally.
      spy.mockRestore();
      isSent();
    });
  });

/** Drops the reply to the next withdrawal request. Resolves when the exchange has accepted the withdrawal. */
const loseReply = () => {
  app.exchange.control.silence('CreateWithdrawTicket');
  // The exchange still creates the ticket and only keeps its reply back, so the longer list is the
  // sign that the withdrawal has arrived.
  return waitFor(async () => expect(await tickets()).toHaveLength(before + 1));
};

test.each([
  ['was accepted', true, 'You are almost done!'],
  ['never arrived', false, 'The exchange did not take your withdrawal'],
])(
  'looks up a withdrawal whose reply was lost instead of sending it again: the withdrawal %s',
  async (_, isAccepted, expected) => {
    // Set up before sending, or the request could slip through untouched.
    const isLost = isAccepted ? loseReply() : loseRequest();
    const sent = send();
    await enterCode();
    // The sockets may drop only after this. If they dropped earlier, the exchange might not have
    // the withdrawal yet in the case that expects it to be accepted.
    await isLost;
    app.exchange.control.dropSockets();
    await app.waitForAlert('Withdrawal status unknown');
    expect(isLoaderVisible()).toBe(false);
    await app.pressAlert();

    app.alert.mockClear();
    // No code is entered here, because the attempt is turned away before the sheet opens.
    await send();
    expect(app.getAlerts()).toEqual([stringContaining('still looking up')]);
    await app.connect();
    await app.waitForAlert(expected);
    await app.pressAlert();
    await sent;
    expect(await tickets()).toHaveLength(before + (isAccepted ? 1 : 0));
  },
);

/** Returns the stored record of a withdrawal that was pending when the app was closed. */
const createStoredWithdrawal = async (ageMs = 0) => {
  const { accountId } = appStore.userStore;
  const withdrawal = { productId: ETH, amount: '0.1', address: ADDRESS };
  const known = (await tickets()).map((ticket) => ticket?.TicketNumber ?? 0);
  return {
    kind: 'withdrawal',
    accountId,
    at: Date.now() - ageMs,
    mayArrive: true,
    withdrawal,
    known,
  } as const;
};

const [MAY_ARRIVE, NOT_TAKEN] = [
  'it may still reach the exchange',
  'The exchange did not take your withdrawal',
];

// The lookup first searches for a matching ticket that isn't rejected. "AmlFailed" doesn't count
// as rejected, so that withdrawal was accepted. A rejected ticket for 0.1 settles the matter as
// not taken. One without an amount may belong to another withdrawal, so the answer depends on the
// age: just sent means it may still arrive, a day old means it won't.
test.each([
  ['is missing, and was sent just now', 0, [], MAY_ARRIVE],
  ['is missing, and was sent yesterday', 24 * 3600_000, [], NOT_TAKEN],
  ['was rejected', 0, [{ Amount: 0.1, Status: 'Rejected' }], NOT_TAKEN],
  ['is missing, but a rejected one has no amount', 0, [{ Status: 'Rejected' }], MAY_ARRIVE],
  ['has failed, but can still be completed', 0, [{ Amount: 0.1, Status: 'AmlFailed' }], 'it was accepted'],
])(
  'says whether a withdrawal whose reply was lost may still reach the exchange: the withdrawal %s',
  async (_state, ageMs, list, expected) => {
    // Nothing is known beforehand, so ticket 7 isn't ruled out as an earlier withdrawal.
    const lost = { ...(await createStoredWithdrawal(ageMs)), known: [] };
    const tickets = list.map((ticket) => ({ TicketNumber: 7, ...ticket }));
    jest.spyOn(WebSocketManager, 'request').mockResolvedValueOnce(parsePage(tickets, parseWithdrawTicket));
    // Passes true for a resumed lookup, because an accepted withdrawal shows a message only then,
    // and the test waits for one.
    const found = lookUpLostTicket(appStore, lost, true);
    await app.waitForAlert(expected);
    await app.pressAlert();
    expect(await found).toBe(expected === 'it was accepted');
  },
);

test.each(['the newest first', 'the oldest first'])(
  'finds a withdrawal whose reply was lost, even if the exchange returns a long list with %s',
  async (order) => {
    const lost = await createStoredWithdrawal();
    // Tickets 0 to 69 are earlier withdrawals, and 70 is the lost one. With the oldest first it
    // sits at index 70, so a lookup that stopped after a shorter first page would miss it.
    const list = Array.from({ length: 70 }, (_, TicketNumber) => ({
      TicketNumber,
      Amount: 1,
      Status: 'Pending2Fa',
    }));
    const ours = { TicketNumber: 70, Amount: 0.1, Status: 'Pending2Fa' };
    const all = order === 'the newest first' ? [ours, ...list.reverse()] : [...list, ours];
    // Serves the requested slice as a paging exchange would, so the test doesn't depend on the
    // page size that the lookup uses.
    const request = jest
      .spyOn(WebSocketManager, 'request')
      .mockImplementation((async (_: string, { startIndex, limit }: { startIndex: number; limit: number }) =>
        all.slice(startIndex, startIndex + limit)) as never);
    const known = list.map((ticket) => ticket?.TicketNumber ?? 0);
    const found = lookUpLostTicket(appStore, { ...lost, known }, true);
    await app.waitForAlert('it was accepted');
    request.mockRestore();
    await app.pressAlert();
    expect(await found).toBe(true);
  },
);

// In the first row, ticket 7 carries the code "a", which is on the known list, so it is ruled out
// despite its new number. In the second, a ticket without identifiers can't be compared with the
// known ones, so it must lead to neither "accepted" nor "not taken".
test.each([
  [
    'has received its ticket number in the meantime',
    { TicketNumber: 7, RequestCode: 'a' },
    'The exchange did not take your withdrawal',
  ],
  ['has no identifier', {}, 'so this one may have been accepted'],
])(
  "doesn't confuse the withdrawal whose reply was lost with an earlier one that %s",
  async (_, names, expected) => {
    // A day old, so that the message about a withdrawal that may still arrive can't come up
    // instead.
    const lost = { ...(await createStoredWithdrawal(24 * 3600_000)), known: ['a', 8] };
    const list = parsePage(
      [
        { ...names, Amount: 0.1 },
        { TicketNumber: 8, Amount: 0.1 },
      ],
      parseWithdrawTicket,
    );
    const request = jest.spyOn(WebSocketManager, 'request').mockResolvedValueOnce(list);
    const found = lookUpLostTicket(appStore, lost, true);
    await app.waitForAlert(expected);
    request.mockRestore();
    await app.pressAlert();
    expect(await found).toBe(false);
  },
);

test("stores a withdrawal on the phone before sending it, and doesn't send it if storing fails", async () => {
  const setItem = jest.mocked(AsyncStorage.setItem);
  // Kept so that storage can work again later in the test.
  const write = setItem.getMockImplementation();
  setItem.mockRejectedValue(new Error('The disk is full'));
  await Promise.all([send(), enterCode()]);
  expect(app.getAlerts()).toEqual([stringContaining('your phone has no room')]);

  setItem.mockClear();
  let finish: (() => void) | undefined;
  // Storing hangs until `finish` is called, which leaves time to check that nothing has been sent
  // meanwhile.
  setItem.mockReturnValue(
    new Promise((written) => {
      finish = written;
    }),
  );
  const sent = send();
  await enterCode();
  await waitFor(() => expect(setItem).toHaveBeenCalledWith('lostReplies', stringContaining(ADDRESS)));
  expect(await tickets()).toHaveLength(before);
  // Restored before the pending write finishes, because removing the record after the reply writes
  // to storage as well.
  setItem.mockImplementation(write);
  finish?.();
  await sent;
  expect(await tickets()).toHaveLength(before + 1);
  // Once the reply has arrived there is nothing left to look up, so the record must be gone.
  expect(await AsyncStorage.getItem('lostReplies')).toBe('[]');
});

test('resumes looking up a withdrawal with a lost reply when the user signs in again', async () => {
  const isLost = loseReply();
  const sent = send();
  await enterCode();
  await isLost;
  app.exchange.control.dropSockets();
  await app.waitForAlert('Withdrawal status unknown');
  await app.pressAlert();
  app.signOut();
  await sent;
  // The exchange would otherwise go on withholding replies to withdrawals, including the one sent
  // at the end.
  app.exchange.control.restore();
  await app.signIn('henry');
  // The outcome of Noah's withdrawal is still unknown. This must not block the withdrawals of the next user, Henry.
  expect(appStore.lostReplies.isUnsettled('withdrawal', appStore.userStore.accountId)).toBe(false);

  app.signOut();
  app.alert.mockClear();
  await app.signIn('noah');
  // The stored record blocks a new withdrawal as soon as its owner is back, even before the lookup
  // is started below.
  await send();
  expect(app.getAlerts()).toEqual([stringContaining('still looking up')]);
  const release = lookUpLostReplies(appStore);
  await app.waitForAlert('it was accepted');
  await app.pressAlert();
  // Once the outcome has been shown, the record no longer blocks the account and a new withdrawal
  // goes through.
  await Promise.all([send(), enterCode()]);
  await app.waitForAlert('Please check your email to confirm withdrawal');
  release();
});

// A ticket is ruled out only by a detail that contradicts the withdrawal. A missing amount or
// missing address details don't count against it, and the case of the address is ignored.
test.each([
  ['the same amount', {}, true],
  ['a different amount', { Amount: 0.2 }, false],
  ['a missing amount', { Amount: undefined }, true],
  [
    'the address in lower case',
    { WithdrawTransactionDetails: `{"ExternalAddress":"${ADDRESS.toLowerCase()}"}` },
    true,
  ],
  ['a different address', { WithdrawTransactionDetails: '{"ExternalAddress":"0x00"}' }, false],
])('checks whether a ticket belongs to a withdrawal: %s', (_, more, isOurs) => {
  const ticket = { Amount: 0.1, Status: 'Pending2Fa', ...more } as Parameters<typeof isMatchingTicket>[1];
  expect(isMatchingTicket({ productId: ETH, amount: '0.10', address: ADDRESS }, ticket)).toBe(isOurs);
});

// At this size, neighbouring JavaScript numbers lie about 0.000000015 apart, so eight decimals may
// not survive parsing. The comparison has to tolerate that error, yet still reject 73443832.2788,
// which is off by 0.00003049.
test('recognises the ticket of a withdrawal even if its amount has more digits than a JavaScript number can hold', () => {
  const amount = '73443832.27883049';
  const ticket = { Amount: JSON.parse(amount), Status: 'Pending2Fa' } as Parameters<
    typeof isMatchingTicket
  >[1];
  expect(isMatchingTicket({ productId: ETH, amount }, ticket)).toBe(true);
  expect(isMatchingTicket({ productId: ETH, amount: '73443832.2788' }, ticket)).toBe(false);
});
