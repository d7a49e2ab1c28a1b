import type { TextStyle } from 'react-native';

/** Style that makes a multiline text field grow with its text. */
export const growingField: TextStyle = { height: 'auto' };
