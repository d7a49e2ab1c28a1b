import type { ImageSourcePropType } from 'react-native';

/**
 * React Native picks the image file that fits the screen's resolution. Only browsers need a different file, which
 * `sharp.web.ts` chooses.
 */
export const sharp = (picture: ImageSourcePropType): ImageSourcePropType => picture;
