import type { TextStyle } from 'react-native';

/** For a field of several lines, which is to be as high as its text. */
export const growingField: TextStyle = { height: 'auto' };
