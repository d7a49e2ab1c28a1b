import { fireEvent, render, screen } from '@testing-library/react-native';
import { FirstWindow } from './first_window';

// If `API_URL` isn't set, the app shows an error that mentions it. This error proves that the app has loaded.
delete process.env.API_URL;

test('loads the app once it has an upright window, because the app measures its window only once', async () => {
  const openWindow = (width: number, height: number, insets: object) =>
    fireEvent(screen.root, 'insetsChange', { nativeEvent: { insets, frame: { x: 0, y: 0, width, height } } });
  render(<FirstWindow />);
  expect(screen.queryByText(/API_URL/)).toBeNull();

  openWindow(852, 393, { top: 0, right: 59, bottom: 21, left: 59 });
  expect(screen.queryByText(/API_URL/)).toBeNull();

  openWindow(393, 852, { top: 59, right: 0, bottom: 34, left: 0 });
  screen.getByText(/API_URL/);
  const { SIZES } = await import('@/config/theme');
  expect(SIZES.HEADER_TOP).toBeGreaterThanOrEqual(62);
  expect(SIZES.PAGE_FOOT).toBeGreaterThanOrEqual(34);
});
