import type { StyleProp, TextStyle } from 'react-native';

export type ObservedTextProps = {
  /** Returns the text. Runs again when an observable that it uses changes. */
  read: () => string;
  style?: StyleProp<TextStyle>;
};
