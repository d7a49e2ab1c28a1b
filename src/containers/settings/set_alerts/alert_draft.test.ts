/*
 * Tests the price alert draft as plain data, without rendering the form: first the defaults and
 * the exact JSON of a request, then the limits that decide whether a value can be saved.
 */
import { canSave, createAlertDraft, createAlertRequest } from './alert_draft';

test('creates the request for a new price alert with the chosen currency and condition and the entered value', () => {
  const pair = { defaultAsset: 'BTC', defaultFiatAsset: 'USDT' };
  const draft = createAlertDraft({ ...pair, defaultValue: 7, defaultCondition: 'MOVING_UP_PERCENT' });
  // The default value 7 and the default condition are ignored because `isUpdating` isn't set, so
  // the draft starts without a value that can be saved.
  expect(canSave(draft)).toBe(false);
  expect(draft.condition).toBe('PRICE_LESS_THAN');
  expect(
    JSON.stringify(createAlertRequest({ ...draft, condition: 'BID_GREATER_THAN', value: '650.50' })),
  ).toBe(
    '{"emailNotification":true,"smsNotification":false,"instrumentSymbol":"BTCUSDT",' +
      '"condition":{"value":650.5,"type":"BID_GREATER_THAN"},"type":"ONLY_ONCE"}',
  );
});

// The limit of 100 is inclusive and applies to percentages only, so 100.01 passes as a price.
// Zero, empty text and malformed numbers fail.
test.each([
  ['MOVING_UP_PERCENT', '100', true],
  ['MOVING_UP_PERCENT', '100.01', false],
  ['PRICE_GREATER_THAN', '100.01', true],
  ['PRICE_GREATER_THAN', '0.00', false],
  ['PRICE_GREATER_THAN', '', false],
  ['PRICE_GREATER_THAN', '1.2.3', false],
] as const)(
  'checks whether a price alert with the condition %s and the value "%s" can be saved: %s',
  (condition, value, expected) => {
    expect(canSave({ ...createAlertDraft(), condition, value })).toBe(expected);
  },
);
