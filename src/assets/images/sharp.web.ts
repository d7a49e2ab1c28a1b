import type { ImageSourcePropType } from 'react-native';

/**
 * Returns the image file with twice the resolution, because browsers would otherwise load the smallest one. Returns
 * images of shadows unchanged, because they exist in only one size.
 */
export function sharp(picture: ImageSourcePropType): ImageSourcePropType {
  const { uri, ...size } = picture as { uri: string };
  return { ...size, uri: /shadow/.test(uri) ? uri : uri.replace(/\.png$/, '@2x.png') };
}
