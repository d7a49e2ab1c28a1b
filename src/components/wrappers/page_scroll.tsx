import { observer } from 'mobx-react-lite';
import { type RefObject, useContext } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { KeyboardAwareScrollView, type KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';
import { keyboardBarHeight } from '@/listeners/use_keyboard_manager';
import { KeyboardAvoided } from './keyboard_wrapper';
import { useFieldInSight } from './use_field_in_sight';

type Props = ScrollViewProps & {
  scroll: RefObject<ScrollView | null>;
  /** What stays in sight below the field in use, such as a button that belongs to it. */
  belowField: number;
};

/** Keeps the field that has the focus above the keyboard. */
export const PageScroll = (props: Props) =>
  useContext(KeyboardAvoided) ? <ScrollAboveKeyboard {...props} /> : <ScrollUnderKeyboard {...props} />;

/** Ends at the keyboard, because a `KeyboardWrapper` or a sheet around it makes room for that. */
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
