import type { StyleProp, TextStyle } from 'react-native';

export type ObservedTextProps = {
  /** Runs again for each change of the observables that it looks at. */
  read: () => string;
  style?: StyleProp<TextStyle>;
};
