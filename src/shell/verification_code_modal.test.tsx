import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { getStringAsync, hasStringAsync } from 'expo-clipboard';
import { Alert } from 'react-native';
import type { AppStore } from '@/stores/app_store';
import { StoresProvider } from '@/stores/context';
import { UtilsStore } from '@/stores/utils_store';
import { VerificationCodeModal } from './verification_code_modal';

// Reports the end of each animation 200 ms late, as a busy phone does.
jest.mock('react-native-worklets', () => ({
  ...jest.requireActual('react-native-worklets'),
  scheduleOnRN: (report: () => void) => setTimeout(report, 200),
}));
jest.mock('expo-clipboard', () => ({ getStringAsync: jest.fn(), hasStringAsync: jest.fn() }));

let utilsStore: UtilsStore;
const first = jest.fn();
const second = jest.fn();

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Code'), text);
const typed = () => screen.getByLabelText('Code').props.value;

async function openSheet(callback: typeof first, clipboard = '') {
  jest.mocked(hasStringAsync).mockResolvedValue(Boolean(clipboard));
  jest.mocked(getStringAsync).mockResolvedValue(clipboard);
  act(() => utilsStore.get2FACode(callback));
  await wait(300);
}

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
  utilsStore = new UtilsStore();
  render(
    <StoresProvider appStore={{ utilsStore } as AppStore}>
      <VerificationCodeModal />
    </StoresProvider>,
  );
});
afterEach(() => jest.useRealTimers());

test('submits a code only once on a double tap', async () => {
  await openSheet(first);
  type('123456');
  type('1234567');
  expect(typed()).toBe('123456');
  expect(screen.queryByText('Continue')).toBeNull();
  await wait(400);
  const go = screen.getByText('Continue');
  fireEvent.press(go);
  fireEvent.press(go);
  expect(first.mock.calls).toEqual([['123456']]);

  // The sheet for two-factor codes has disappeared, but the app hasn't been notified yet that the closing animation has
  // ended. Even if the sheet opens again at this moment, its field must be empty.
  await wait(350);
  await openSheet(second);
  await wait(1000);
  expect(typed()).toBe('');
  expect(screen.queryByText('Continue')).toBeNull();
  expect(utilsStore.is2FAModalVisible).toBe(true);
  expect(second).not.toHaveBeenCalled();
});

test('closing the sheet for two-factor codes discards the typed code', async () => {
  await openSheet(first);
  fireEvent(screen.getByLabelText('Code'), 'focus');
  type('123456');
  await wait(300);
  fireEvent.press(screen.getByLabelText('Close'));
  await openSheet(second, '123456');
  await wait(1000);
  screen.getByText('Paste from clipboard');
  expect(screen.queryByText('Continue')).toBeNull();
  expect(first).not.toHaveBeenCalled();
  expect(second).not.toHaveBeenCalled();
});

test.each([
  ['abcdef', 'abcdef'],
  ['123 456', '123456'],
  ['12345', ''],
  ['1234567', ''],
])('pasting the text "%s" from the clipboard enters the code "%s"', async (clipboard, code) => {
  const showAlert = jest.spyOn(Alert, 'alert').mockImplementation();
  await openSheet(first, clipboard);
  expect(getStringAsync).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('Paste from clipboard'));
  await wait(0);
  expect(typed()).toBe(code);
  expect(showAlert).toHaveBeenCalledTimes(code ? 0 : 1);
  if (!code) return;
  await wait(400);
  fireEvent.press(screen.getByText('Continue'));
  expect(first.mock.calls).toEqual([[code]]);
});
