import { act, waitFor } from '@testing-library/react-native';
import { RestApiService } from '@/services/rest_api_service';
import type { Quote } from '@/services/trading/quote';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { conversionPair } from './conversion_pair';
import { convert } from './convert';
import { requestQuote } from './request_quote';

const app = openScreen({ as: 'henry' });

const pair = () => conversionPair() as NonNullable<ReturnType<typeof conversionPair>>;
const quote = async () => (await requestQuote(appStore, pair(), '100')) as Quote;
const convertQuote = async (taken: Quote) => convert(appStore, pair(), taken);

const told = () => app.alert.mock.calls.map(([title, text]) => title || text);
const isTold = (text: string) => waitFor(() => expect(told()).toContain(text));
const dismiss = () => act(async () => app.alert.mock.lastCall?.[2]?.[0]?.onPress?.());
const dollars = () =>
  Number(appStore.userStore.accountPositions.find((held) => held.ProductSymbol === 'USD')?.Amount);

let before = 0;
beforeEach(async () => {
  if (!appStore.authStore.isSocketSessionConnected) await app.connect();
  await appStore.userStore.loadPositions(appStore.userStore.accountId);
  before = dollars();
});
afterEach(() => expect(appStore.utilsStore.isLoaderVisible).toBe(false));

const sold = async () => {
  await appStore.userStore.loadPositions(appStore.userStore.accountId);
  return Number((before - dollars()).toFixed(2));
};

test('converts only once on a double tap', async () => {
  const taken = await quote();
  expect(await Promise.all([convertQuote(taken), convertQuote(taken)])).toEqual([true, false]);
  expect(await sold()).toBe(100);
  expect(told()).toEqual([]);
});

test.each([['reservePrice'], ['GetOrderFee']])('shows no quote if %s is refused', async (name) => {
  app.exchange.control.refuse(name, 'Not now');
  expect(await quote()).toBeUndefined();
  await isTold('Not now');
});

test('shows why a conversion was refused, and changes no balance', async () => {
  const taken = await quote();
  app.exchange.control.refuse('convertAssets', 'Not now');
  expect(await convertQuote(taken)).toBe(false);
  await isTold('Not now');
  expect(await sold()).toBe(0);
});

/** Loses the reply to the next conversion. The exchange carries the conversion out or not. */
function loseAnswer(isCarriedOut: boolean) {
  const api = RestApiService.assetConverterApi;
  const send = api.convertAssets.bind(api);
  jest.spyOn(api, 'convertAssets').mockImplementationOnce(async (...call) => {
    if (isCarriedOut) await send(...call);
    app.exchange.control.dropSockets();
    throw new Error('Network Error');
  });
}

test.each([
  [true, 'Converted', 100],
  [false, 'Conversion status unknown', 0],
])(
  'finds out from the balances what happened after a lost reply: carried out %p',
  async (isCarriedOut, outcome, amount) => {
    const taken = await quote();
    loseAnswer(isCarriedOut);
    const converted = convertQuote(taken);
    await isTold('Conversion status unknown');
    await dismiss();
    app.alert.mockClear();
    expect(await convertQuote(taken)).toBe(false);
    expect(told()).toEqual([expect.stringContaining('still looking up')]);
    await app.connect();
    await isTold(outcome);
    await dismiss();
    expect(await converted).toBe(isCarriedOut);
    expect(await sold()).toBe(amount);
  },
);

test('lets the next user convert while the outcome of the previous user’s conversion is unknown', async () => {
  const taken = await quote();
  loseAnswer(false);
  const converted = convertQuote(taken);
  await isTold('Conversion status unknown');
  await dismiss();
  app.signOut();
  expect(await converted).toBe(false);
  app.alert.mockClear();
  await app.signIn('noah');
  expect(await convertQuote(await quote())).toBe(true);
  expect(told()).toEqual([]);
});
