import { StyleSheet } from 'react-native';
import { baseTextStyle } from './base_text';

/** Text style with digits of equal width. When a price changes, the elements next to it don't move. */
export const numberStyle = StyleSheet.compose(baseTextStyle.text, { fontVariant: ['tabular-nums'] });
