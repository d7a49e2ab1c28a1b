import { Keyboard } from 'react-native';
import { useStores } from '@/stores/context';
import { type AnyText, phrase } from '@/translations';
import { useArrow } from './use_arrow';

type Choice<Value extends string> = {
  title: AnyText;
  items: readonly { value: Value; label: string }[];
  active: string;
  onChoose: (value: Value) => void;
};

/** Returns a function that opens the app's chooser sheet for a dropdown, and the rotation of the dropdown's arrow. */
export function useChoice() {
  const { utilsStore } = useStores();
  const { rotation, turn } = useArrow();

  function choose<Value extends string>({ title, items, active, onChoose }: Choice<Value>) {
    Keyboard.dismiss();
    turn(true);
    utilsStore.setChooserData({
      title,
      data: items.map(({ value, label }) => ({
        title: phrase(label),
        active: value === active,
        onPress: () => onChoose(value),
      })),
      onCloseChooserCallback: () => turn(false),
    });
  }
  return { rotation, choose };
}
