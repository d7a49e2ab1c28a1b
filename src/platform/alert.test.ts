import { Alert, AppState } from 'react-native';
import { alert } from './alert';
import { platformOS } from './os';

/** Android's side: a new dialog takes the place of the one that is open, and in the background none is shown. */
function startAndroid() {
  jest.replaceProperty(platformOS, 'isAndroid', true);
  let open: Parameters<typeof Alert.alert> | undefined;
  let hear: (state: 'active' | 'background') => void = () => undefined;
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    hear = listener as typeof hear;
    return { remove: () => undefined } as never;
  });
  jest.spyOn(Alert, 'alert').mockImplementation((...dialog) => {
    if (AppState.currentState !== 'active') return;
    const before = open;
    open = dialog;
    before?.[3]?.onDismiss?.();
  });
  return {
    shown: () => open?.[0],
    press() {
      const [, , buttons] = open ?? [];
      open = undefined;
      buttons?.[0]?.onPress?.();
    },
    turn(state: 'active' | 'background') {
      AppState.currentState = state;
      hear(state);
    },
  };
}

test('on Android each dialog is answered, also one that another came over or that came in the background', () => {
  const { shown, press, turn } = startAndroid();
  const read: string[] = [];
  const tell = (title: string) => alert(title, '', [{ text: 'OK', onPress: () => read.push(title) }]);
  turn('active');
  tell('Withdrawal status unknown');
  tell('No connection');
  alert('Saved');
  for (const title of ['Saved', 'No connection', 'Withdrawal status unknown']) {
    expect(shown()).toBe(title);
    press();
  }
  expect(shown()).toBeUndefined();

  turn('background');
  tell('Converted');
  expect(shown()).toBeUndefined();
  turn('active');
  expect(shown()).toBe('Converted');
  press();
  expect(read).toEqual(['No connection', 'Withdrawal status unknown', 'Converted']);
});
