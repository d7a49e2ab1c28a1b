import type { TextStyle } from 'react-native';

/**
 * Style that makes a multiline text field grow with its text. Without `fieldSizing`, browsers would always show two
 * lines.
 */
export const growingField = { height: 'auto', fieldSizing: 'content' } as TextStyle;
