import type { TextStyle } from 'react-native';

/** Lets a multiline text field grow with its text. */
export const growingField: TextStyle = { height: 'auto' };
