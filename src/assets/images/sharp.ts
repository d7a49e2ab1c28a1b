import type { ImageSourcePropType } from 'react-native';

/** Phones choose the size that fits their screen by themselves. */
export const sharp = (picture: ImageSourcePropType): ImageSourcePropType => picture;
