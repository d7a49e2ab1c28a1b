import type { TextStyle } from 'react-native';

/** Lets a multiline text field grow with its text. Without `fieldSizing`, browsers always show two lines. */
export const growingField = { height: 'auto', fieldSizing: 'content' } as TextStyle;
