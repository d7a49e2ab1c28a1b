import { observer } from 'mobx-react-lite';
import { type RefObject, useContext } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { KeyboardAwareScrollView, type KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';
import { keyboardBarHeight } from '@/listeners/use_keyboard_manager';
import { KeyboardAvoided } from './keyboard_wrapper';
import { useFieldInSight } from './use_field_in_sight';

type Props = ScrollViewProps & {
  scroll: RefObject<ScrollView | null>;
  /** Space in points that stays visible below the focused field, for example for a button that belongs to the field. */
  belowField: number;
};

/** Scroll view that keeps the focused field above the keyboard. */
export const PageScroll = (props: Props) =>
  useContext(KeyboardAvoided) ? <ScrollAboveKeyboard {...props} /> : <ScrollUnderKeyboard {...props} />;

/** Scroll view for pages inside a `KeyboardWrapper` or a sheet, which already shrink when the keyboard opens. */
function ScrollAboveKeyboard({ scroll, belowField, ...rest }: Props) {
  const keepFieldInSight = useFieldInSight(scroll, belowField);
  return <ScrollView onLayout={keepFieldInSight} ref={scroll} {...rest} />;
}

const ScrollUnderKeyboard = observer(({ scroll, belowField, ...rest }: Props) => (
  <KeyboardAwareScrollView
    bottomOffset={belowField + keyboardBarHeight()}
    ref={scroll as RefObject<KeyboardAwareScrollViewRef | null>}
    {...rest}
  />
));
