import { fireEvent, render, screen } from '@testing-library/react-native';
import { FirstWindow } from './first_window';

// If `API_URL` isn't set, the app shows an error that mentions it. This error proves that the app has loaded.
delete process.env.API_URL;

test('waits for a window before loading the app, because a push message can start the app without a window', async () => {
  render(<FirstWindow />);
  expect(screen.queryByText(/API_URL/)).toBeNull();

  const insets = { top: 59, right: 0, bottom: 34, left: 0 };
  const frame = { x: 0, y: 0, width: 393, height: 852 };
  fireEvent(screen.root, 'insetsChange', { nativeEvent: { insets, frame } });
  screen.getByText(/API_URL/);
  const { SIZES } = await import('@/config/theme');
  expect(SIZES.HEADER_TOP).toBeGreaterThanOrEqual(62);
  expect(SIZES.PAGE_FOOT).toBeGreaterThanOrEqual(34);
});
