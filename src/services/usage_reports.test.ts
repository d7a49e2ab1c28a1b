import { MAIN_CONFIG } from '@/config/main_config';
import { analytics } from '@/platform/analytics';
import { attribution } from '@/platform/attribution';
import { deviceIntelligence } from '@/platform/device_intelligence';
import { AnalyticsManager } from './analytics_manager';
import { Sardine } from './sardine';

jest.mock('expo', () => {
  const sdk = { setupSDK: jest.fn(async () => {}), updateOptions: jest.fn(async () => {}) };
  return { requireOptionalNativeModule: () => sdk };
});
jest.mock('expo-crypto', () => jest.requireActual('node:crypto'));

test('reports sign-ins and sign-outs to the analytics and attribution services only in production', () => {
  const calls: unknown[] = [];
  for (const [name, service] of Object.entries({ analytics, attribution })) {
    for (const call of ['event', 'setUser'] as const) {
      jest.spyOn(service, call).mockImplementation((value) => {
        calls.push(`${name}.${call} ${value}`);
        return undefined as never;
      });
    }
  }
  const use = () => {
    AnalyticsManager.setUserId('7');
    AnalyticsManager.login();
    AnalyticsManager.logout();
  };
  MAIN_CONFIG.ENV = 'stage';
  use();
  expect(calls).toEqual([]);

  MAIN_CONFIG.ENV = 'prod';
  use();
  expect(calls).toEqual([
    'attribution.setUser 7',
    'analytics.setUser 7',
    'attribution.event sign_in',
    'analytics.event sign_in',
    'attribution.event sign_out',
    'attribution.setUser null',
    'analytics.setUser null',
    'analytics.event sign_out',
  ]);
});

test('sends the fraud detection service only a hash of the user name', () => {
  const hash = '257c57037d384ae37ea27a07e8a01665';
  const sessionKey = Sardine.init('Ann@Example.com');
  Sardine.login('');

  expect(jest.mocked(deviceIntelligence?.setupSDK)?.mock.calls).toEqual([
    [
      expect.objectContaining({
        sessionKey,
        userIdHash: hash,
        flow: 'init',
        environment: 'production',
      }),
    ],
  ]);
  expect(jest.mocked(deviceIntelligence?.updateOptions)?.mock.calls).toEqual([
    [{ flow: 'login', userIdHash: null }],
  ]);
});

test('creates a new random key for the fraud detection service at each withdrawal', () => {
  jest.mocked(deviceIntelligence?.updateOptions)?.mockClear();
  const keys = [Sardine.init('Ann@Example.com'), Sardine.withdraw(), Sardine.withdraw()];

  expect(new Set(keys).size).toBe(3);
  for (const key of keys)
    expect(key).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);
  expect(jest.mocked(deviceIntelligence?.updateOptions)?.mock.calls).toEqual([
    [{ flow: 'withdraw' }],
    [{ flow: 'withdraw' }],
  ]);
});
