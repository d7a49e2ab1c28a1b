import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { LayerHost } from '@/components/overlays/layer_host';
import type { AppStore } from '@/stores/app_store';
import type { ChooserData } from '@/stores/chooser_data';
import { StoresProvider } from '@/stores/context';
import { UtilsStore } from '@/stores/utils_store';
import { phrase } from '@/translations';
import { BottomSheetChooser } from './bottom_sheet_chooser';

// Reports the end of each animation 200 ms late, as a busy phone does.
jest.mock('react-native-worklets', () => ({
  ...jest.requireActual('react-native-worklets'),
  scheduleOnRN: (report: () => void) => setTimeout(report, 200),
}));

let utilsStore: UtilsStore;
let calls: string[];

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const openRows = () => utilsStore.chooserData.data.map(({ title }) => title);

/**
 * Returns the data of a chooser with one row. When a callback runs, it adds its name and the rows that are currently
 * visible to `calls`.
 */
const record = (name: string, more: Partial<ChooserData> = {}): ChooserData => ({
  data: [{ title: phrase(name), onPress: () => calls.push(`${name} chosen, open: ${openRows()}`) }],
  onCloseChooserCallback: () => calls.push(`${name} closes, open: ${openRows()}`),
  ...more,
});
const choose = (data: ChooserData) => act(() => utilsStore.setChooserData(data));

beforeEach(() => {
  jest.useFakeTimers();
  utilsStore = new UtilsStore();
  calls = [];
  render(
    <StoresProvider appStore={{ utilsStore } as AppStore}>
      <LayerHost>
        <BottomSheetChooser />
      </LayerHost>
    </StoresProvider>,
  );
});
afterEach(() => jest.useRealTimers());

test("a double tap on a row closes the chooser once, and then runs the row's action once", () => {
  choose(record('A'));
  wait(1000);
  const row = screen.getByText('A');
  fireEvent.press(row);
  fireEvent.press(row);
  wait(1000);
  expect(calls).toEqual(['A closes, open: A', 'A chosen, open: ']);
  expect(screen.queryByRole('dialog')).toBeNull();
});

test('a chooser stays open if it is opened while the previous chooser is closing', () => {
  choose(record('A'));
  wait(1000);
  fireEvent.press(screen.getByLabelText('Close'));
  wait(500);
  choose(record('B'));
  wait(1000);
  expect(openRows()).toEqual(['B']);
  expect(calls).toEqual(['A closes, open: A']);
  fireEvent.press(screen.getByText('B'));
  expect(calls.slice(1)).toEqual(['B closes, open: B', 'B chosen, open: ']);
});

test('opens a second chooser if the closing callback of the first one requests it', () => {
  choose(record('A', { onCloseChooserCallback: () => utilsStore.setChooserData(record('B')) }));
  wait(1000);
  fireEvent.press(screen.getByLabelText('Close'));
  wait(1000);
  expect(openRows()).toEqual(['B']);
  screen.getByText('B');
});
