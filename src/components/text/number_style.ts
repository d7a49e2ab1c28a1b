import { StyleSheet } from 'react-native';
import { baseTextStyle } from './base_text';

/** Text style with digits of equal width, so that the elements next to a price don't move when the price changes. */
export const numberStyle = StyleSheet.compose(baseTextStyle.text, { fontVariant: ['tabular-nums'] });
