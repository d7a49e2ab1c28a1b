import type { ViewStyle } from 'react-native';

/** A browser has no thread for springs: worked out for every picture, those of a book would hold up the keys. */
export const barTo = (width: number): number => width;

/** It moves the bar by itself instead. */
export const barMotion = { transitionProperty: 'transform', transitionDuration: '300ms' } as ViewStyle;
