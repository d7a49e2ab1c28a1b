/*
 * Tests the blocking of screenshots through the real `expo-screen-capture` code and replaces only
 * its native module, so the counts show which calls get through to the phone.
 */
import { platformOS } from './os';
import { allowScreenCapture, preventScreenCapture } from './screen_capture';

const mockPhone = { preventScreenCapture: jest.fn(), allowScreenCapture: jest.fn() };
jest.mock('expo-screen-capture/build/ExpoScreenCapture', () => ({
  __esModule: true,
  default: {
    // This function reads `mockPhone` only when called, because Jest moves `jest.mock` above the
    // line that creates the object.
    preventScreenCapture: () => mockPhone.preventScreenCapture(),
    allowScreenCapture: () => mockPhone.allowScreenCapture(),
  },
}));

test.each([
  ['on Android, separately in each new window', false, [1, 2, 3]],
  ['on an iPhone, only once, with a retry after an error', true, [1, 2, 2]],
])('prevents screenshots until the app allows them again: %s', async (_, isIOS, calls) => {
  jest.replaceProperty(platformOS, 'isIOS', isIOS);
  mockPhone.preventScreenCapture.mockReset().mockRejectedValueOnce(new Error('There is no window yet'));
  for (const count of calls) {
    await preventScreenCapture();
    expect(mockPhone.preventScreenCapture).toHaveBeenCalledTimes(count);
  }
  await allowScreenCapture();
  expect(mockPhone.allowScreenCapture).toHaveBeenCalled();
  await preventScreenCapture();
  expect(mockPhone.preventScreenCapture).toHaveBeenCalledTimes((calls.at(-1) ?? 0) + 1);
  // Empties the module's list of keys, which would otherwise carry over into the next case.
  await allowScreenCapture();
});
