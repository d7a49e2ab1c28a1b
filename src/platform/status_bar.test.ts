/*
 * Mounts several components that use the hook at the same time, and checks the latest icon style
 * that reached the status bar.
 */
import { renderHook } from '@testing-library/react-native';
import { StatusBar } from 'react-native';
import { useLightStatusBarIcons } from './status_bar';

test('keeps the status bar icons light while a page or a sheet needs light icons', () => {
  const set = jest.spyOn(StatusBar, 'setBarStyle').mockImplementation(() => undefined);
  const icons = () => set.mock.lastCall?.[0];
  renderHook(() => useLightStatusBarIcons(false));
  expect(icons()).toBe('dark-content');
  const page = renderHook(useLightStatusBarIcons, { initialProps: true });
  const sheet = renderHook(useLightStatusBarIcons, { initialProps: true });
  // Removes only the page's entry from the shared set. The sheet's entry remains, so the icons
  // stay light.
  page.rerender(false);
  expect(icons()).toBe('light-content');
  sheet.unmount();
  expect(icons()).toBe('dark-content');
});
