import { allowScreenCapture, preventScreenCapture } from './screen_capture';

const mockPhone = { preventScreenCapture: jest.fn(), allowScreenCapture: jest.fn() };
jest.mock('expo-screen-capture/build/ExpoScreenCapture', () => ({
  __esModule: true,
  default: {
    preventScreenCapture: () => mockPhone.preventScreenCapture(),
    allowScreenCapture: () => mockPhone.allowScreenCapture(),
  },
}));

test('each window is told, and one word allows pictures again', async () => {
  mockPhone.preventScreenCapture.mockRejectedValueOnce(new Error('There is no window yet'));
  for (const time of [1, 2, 3]) {
    await preventScreenCapture();
    expect(mockPhone.preventScreenCapture).toHaveBeenCalledTimes(time);
  }
  await allowScreenCapture();
  expect(mockPhone.allowScreenCapture).toHaveBeenCalled();
  await preventScreenCapture();
  expect(mockPhone.preventScreenCapture).toHaveBeenCalledTimes(4);
});
