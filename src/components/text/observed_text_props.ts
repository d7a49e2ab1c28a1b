import type { StyleProp, TextStyle } from 'react-native';

export type ObservedTextProps = {
  /** Returns the text to show. Called again whenever an observable that this function uses changes. */
  read: () => string;
  style?: StyleProp<TextStyle>;
};
