import type { ImageSourcePropType } from 'react-native';

/** The bundler gives browsers the smallest file. All pictures but the shadows exist at twice its size. */
export function sharp(picture: ImageSourcePropType): ImageSourcePropType {
  const { uri, ...size } = picture as { uri: string };
  return { ...size, uri: /shadow/.test(uri) ? uri : uri.replace(/\.png$/, '@2x.png') };
}
