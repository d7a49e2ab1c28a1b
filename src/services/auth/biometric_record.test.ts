import { biometricRecord, findKey } from './biometric_record';
import { signDeviceLogin } from './sign_device_login';

let mockSecret: string | undefined;
jest.mock('expo-secure-store', () => ({
  getItemAsync: async () => mockSecret ?? null,
  setItemAsync: async (_: string, value: string) => {
    mockSecret = value;
  },
  deleteItemAsync: async () => {
    mockSecret = undefined;
  },
}));
beforeEach(() => {
  mockSecret = undefined;
});

const keyOf = (name: string) => ({
  apiKey: `${name}-key`,
  apiSecret: `${name}-sëcret`,
  permissions: ['Trading'],
});
const stored = () => JSON.parse(Buffer.from(mockSecret ?? '', 'base64').toString());

test("adds and removes a user's device key without changing the keys of other users", async () => {
  // User names aren't case-sensitive.
  await biometricRecord.add('Olivia', keyOf('old'));
  await biometricRecord.add('noah', keyOf('noah'));
  await biometricRecord.add('OLIVIA', keyOf('olivia'));
  expect(stored()).toEqual({
    olivia: JSON.stringify(keyOf('olivia')),
    noah: JSON.stringify(keyOf('noah')),
  });

  const keys = await biometricRecord.read();
  expect(findKey(keys, 'oLiVia')).toEqual(keyOf('olivia'));
  await biometricRecord.remove('Olivia', keys);
  expect(stored()).toEqual({ noah: JSON.stringify(keyOf('noah')) });
  await biometricRecord.remove('NOAH');
  expect(mockSecret).toBeUndefined();
});

test('finds no device key if the stored record is missing or invalid', async () => {
  const encode = (text: string) => Buffer.from(text).toString('base64');
  for (const secret of [
    undefined,
    'x',
    encode('{}'),
    encode('{"emma":"{s3cret"}'),
    encode('s3cret'),
    encode('[1]'),
  ]) {
    mockSecret = secret;
    const keys = await biometricRecord.read();
    for (const name of ['emma', 'constructor']) {
      expect(findKey(keys, name)).toBeUndefined();
    }
  }
  await biometricRecord.add('emma', keyOf('emma'));
  expect(findKey(await biometricRecord.read(), 'emma')).toEqual(keyOf('emma'));
});

test("uses the device's secret to sign the time, user id and API key of a biometric sign-in", () => {
  const key = { apiKey: 'key-1', apiSecret: 's3cret', permissions: [] };
  expect(signDeviceLogin(key, 42, 1700000000000)).toEqual({
    APIKey: 'key-1',
    Signature: 'bce4e98c9656184b4b0f10211aa226bd4fdab5b77b44ee8e7e86037b168301a2',
    UserID: '42',
    Nonce: '1700000000000',
  });
});
