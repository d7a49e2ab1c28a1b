import { StyleSheet } from 'react-native';
import { baseTextStyle } from './base_text';

/** Digits of one width: what stands beside a moving price stands still. */
export const numberStyle = StyleSheet.compose(baseTextStyle.text, { fontVariant: ['tabular-nums'] });
