import type { TextStyle } from 'react-native';

/** Browsers give such a field two lines, whatever stands in it, unless told otherwise. */
export const growingField = { height: 'auto', fieldSizing: 'content' } as TextStyle;
