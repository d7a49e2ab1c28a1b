/*
 * Checks the whole path from a component that throws to one crash report and a working reload
 * button. The real boundary and error page are rendered; only the report, the console and Expo's
 * reload function are replaced.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { crashReports } from '@/platform/crash_reports';
import { ErrorBoundary } from './error_boundary';

jest.mock('expo', () => ({ ...jest.requireActual('expo'), reloadAppAsync: jest.fn() }));
const { reloadAppAsync } = jest.requireMock('expo');

const report = jest.spyOn(crashReports, 'report').mockImplementation(() => {});

const Broken = ({ thrown }: { thrown: unknown }): null => {
  throw thrown;
};

// Clearing the mocks resets their calls but keeps their implementations, so `report` stays silent
// in each case.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => jest.useRealTimers());

// Throwing null shows that the boundary doesn't depend on the thrown value to know that rendering
// failed.
test.each([
  ['an error', new TypeError('no rows'), /Error boundary catch \.\.\..*TypeError.*no rows.*stack/],
  ['a value that is not an error', null, /Error boundary catch \.\.\..*null/],
])(
  'reports the failure once and offers to restart the app if a component throws %s while rendering',
  (_, thrown, expected) => {
    render(
      <ErrorBoundary>
        <Broken thrown={thrown} />
      </ErrorBoundary>,
    );
    expect(report).toHaveBeenCalledTimes(1);
    expect(report).toHaveBeenCalledWith(expect.stringMatching(expected));
    fireEvent.press(screen.getByRole('button', { name: 'Reload' }));
    jest.advanceTimersByTime(2000);
    expect(reloadAppAsync).toHaveBeenCalledTimes(1);
  },
);
