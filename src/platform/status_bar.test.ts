import { renderHook } from '@testing-library/react-native';
import { StatusBar } from 'react-native';
import { useLightSigns } from './status_bar';

test('the signs stay light until nothing dark lies under them any more', () => {
  const set = jest.spyOn(StatusBar, 'setBarStyle').mockImplementation(() => undefined);
  const signs = () => set.mock.lastCall?.[0];
  renderHook(() => useLightSigns(false));
  expect(signs()).toBe('dark-content');
  const page = renderHook(useLightSigns, { initialProps: true });
  const sheet = renderHook(useLightSigns, { initialProps: true });
  page.rerender(false);
  expect(signs()).toBe('light-content');
  sheet.unmount();
  expect(signs()).toBe('dark-content');
});
