import { renderHook } from '@testing-library/react-native';
import { StatusBar } from 'react-native';
import { useLightStatusBarIcons } from './status_bar';

test('if a page and a sheet both need light status bar icons, the icons stay light until neither of them needs this', () => {
  const set = jest.spyOn(StatusBar, 'setBarStyle').mockImplementation(() => undefined);
  const icons = () => set.mock.lastCall?.[0];
  renderHook(() => useLightStatusBarIcons(false));
  expect(icons()).toBe('dark-content');
  const page = renderHook(useLightStatusBarIcons, { initialProps: true });
  const sheet = renderHook(useLightStatusBarIcons, { initialProps: true });
  page.rerender(false);
  expect(icons()).toBe('light-content');
  sheet.unmount();
  expect(icons()).toBe('dark-content');
});
