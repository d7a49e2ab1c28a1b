import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { LayerHost } from '@/components/overlays/layer_host';
import type { AppStore } from '@/stores/app_store';
import type { ChooserData } from '@/stores/chooser_data';
import { StoresProvider } from '@/stores/context';
import { UtilsStore } from '@/stores/utils_store';
import { phrase } from '@/translations';
import { BottomSheetChooser } from './bottom_sheet_chooser';

// the end of an animation reaches the app 200 ms late
jest.mock('react-native-worklets', () => ({
  ...jest.requireActual('react-native-worklets'),
  scheduleOnRN: (report: () => void) => setTimeout(report, 200),
}));

let utilsStore: UtilsStore;
let happened: string[];

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const openRows = () => utilsStore.chooserData.data.map(({ title }) => title);

/** Each row and the closing write down what they find open. */
const record = (name: string, more: Partial<ChooserData> = {}): ChooserData => ({
  data: [{ title: phrase(name), onPress: () => happened.push(`${name} chosen, open: ${openRows()}`) }],
  onCloseChooserCallback: () => happened.push(`${name} closes, open: ${openRows()}`),
  ...more,
});
const choose = (data: ChooserData) => act(() => utilsStore.setChooserData(data));

beforeEach(() => {
  jest.useFakeTimers();
  utilsStore = new UtilsStore();
  happened = [];
  render(
    <StoresProvider appStore={{ utilsStore } as AppStore}>
      <LayerHost>
        <BottomSheetChooser />
      </LayerHost>
    </StoresProvider>,
  );
});
afterEach(() => jest.useRealTimers());

test('a press runs the closing callback, clears the record and then runs the row, all once', () => {
  choose(record('A'));
  wait(1000);
  const row = screen.getByText('A');
  fireEvent.press(row);
  fireEvent.press(row);
  wait(1000);
  expect(happened).toEqual(['A closes, open: A', 'A chosen, open: ']);
  expect(screen.queryByRole('dialog')).toBeNull();
});

test('a record written before the end of the last closing is reported is neither cleared nor answered', () => {
  choose(record('A'));
  wait(1000);
  fireEvent.press(screen.getByLabelText('Close'));
  wait(500);
  choose(record('B'));
  wait(1000);
  expect(openRows()).toEqual(['B']);
  expect(happened).toEqual(['A closes, open: A']);
  fireEvent.press(screen.getByText('B'));
  expect(happened.slice(1)).toEqual(['B closes, open: B', 'B chosen, open: ']);
});

test('a closing callback may open the next record itself', () => {
  choose(record('A', { onCloseChooserCallback: () => utilsStore.setChooserData(record('B')) }));
  wait(1000);
  fireEvent.press(screen.getByLabelText('Close'));
  wait(1000);
  expect(openRows()).toEqual(['B']);
  screen.getByText('B');
});
