/*
 * Runs the conversion page against a simulated exchange, with the reserved price fixed at 1.25.
 * Each test requests a quote through the same helper, and then checks the shown amounts or what
 * happens when the price expires. Expiry is simulated by moving the clock, not by waiting.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { RestApiService } from '@/services/rest_api_service';
import { appStore } from '@/stores';
import { openScreen } from '../../../../test/open_screen';
import { Convert } from './convert';

const app = openScreen({ as: 'henry' });

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * Returns the text as shown, including thousands separators.
 */
const amountIn = (symbol: string) => screen.getByLabelText(`${symbol} amount`).props.value;

/** Spy on the request that reserves a price. Returns a price of 1.25, which differs from the rate in the preview. */
let reserve: jest.SpyInstance;
// The real method is bound before the spy replaces it. Otherwise, the mock would call itself. An
// empty reply is passed on unchanged.
beforeAll(() => {
  const api = RestApiService.assetConverterApi;
  const reservePrice = api.reservePrice.bind(api);
  reserve = jest.spyOn(api, 'reservePrice').mockImplementation(async (...call) => {
    const reply = await reservePrice(...call);
    return reply && { ...reply, data: { ...reply.data, price: '1.25' } };
  });
});

/** Requests a quote for 1,000 Canadian dollars. */
async function requestQuote() {
  await appStore.userStore.loadPositions(appStore.userStore.accountId);
  app.show(<Convert />);
  // The CAD field stays disabled until a rate is known, and text entered before that would be
  // dropped.
  await waitFor(() => expect(screen.getByLabelText('CAD amount').props.editable).toBe(true));
  fireEvent.changeText(screen.getByLabelText('CAD amount'), '1000');
  press('Get conversion quote');
}

test('replaces the typed amounts with the exact amounts of the quote', async () => {
  await requestQuote();
  await screen.findByRole('button', { name: 'Convert' });
  // The USD amount was derived from the preview rate. If that were 1.30, 1,000 CAD would give
  // 769.23 USD, which is worth about 961.54 CAD at 1.25. The next check makes sure that the two
  // rates really differ, since the test would prove nothing otherwise.
  const exchanged = Number(amountIn('USD')) * 1.25;
  expect(exchanged).not.toBeCloseTo(1000, 0);
  expect(Number(amountIn('CAD').replace(',', ''))).toBeCloseTo(exchanged, 6);
});

test('reserves a new price if the first one expires before the fee has loaded', async () => {
  // Has to be set up before the quote is requested, so that the fee is still outstanding when the
  // price expires.
  const held = app.exchange.control.hold('GetOrderFee');
  await requestQuote();
  await waitFor(() => expect(reserve).toHaveBeenCalledTimes(1));
  // The first price must have arrived before the clock moves, or it would count as fresh.
  await reserve.mock.results[0]?.value;
  const now = Date.now.bind(Date);
  // The clock jumps 11 seconds ahead but keeps running, so timers that compare times still make
  // progress.
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() + 11_000);
  // Waits until the fee request is held, and then releases it.
  (await act(() => held))();
  await screen.findByRole('button', { name: 'Convert' }, { timeout: 3000 });
  clock.mockRestore();
  expect(reserve).toHaveBeenCalledTimes(2);
});

test('does not convert at a new price if the quote was renewed while a finger was on the button', async () => {
  const send = jest.spyOn(RestApiService.assetConverterApi, 'convertAssets');
  await requestQuote();
  // Keeps the button of the first quote, as if a finger were resting on it.
  const pressed = await screen.findByRole('button', { name: 'Convert' });
  const now = Date.now.bind(Date);
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() + 11_000);
  await waitFor(() => expect(reserve).toHaveBeenCalledTimes(2), { timeout: 3000 });
  await screen.findByRole('button', { name: 'Convert' });
  // Presses the old button although the renewed quote has its own, which is the late release of
  // the finger.
  fireEvent.press(pressed);
  expect(send).not.toHaveBeenCalled();
  clock.mockRestore();
});
