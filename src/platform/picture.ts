import type { Action } from 'expo-image-manipulator';
import type { ImagePickerAsset, ImagePickerOptions } from 'expo-image-picker';

export interface Picture {
  path: string;
  /** The media type. */
  type: string;
  base64: string;
  /** In bytes. */
  size: number;
}

export interface PictureOptions {
  /** Cut to a square of 500 by 500; else the whole picture is made to fit into one. */
  isCropped: boolean;
}

const SIDE = 500;

/** From the camera. Null when the person turns away; rejects when they refuse the camera. */
export async function takePicture({ isCropped }: PictureOptions): Promise<Picture | null> {
  const { launchCameraAsync, requestCameraPermissionsAsync } = await import('expo-image-picker');
  if (!(await requestCameraPermissionsAsync()).granted) throw new Error('The camera may not be used');
  const { assets } = await launchCameraAsync(pickerOptions(isCropped));
  return assets?.[0] ? scale(assets[0], isCropped) : null;
}

/** From the gallery. Null when the person turns away. */
export async function choosePicture({ isCropped }: PictureOptions): Promise<Picture | null> {
  const { launchImageLibraryAsync } = await import('expo-image-picker');
  const { assets } = await launchImageLibraryAsync(pickerOptions(isCropped));
  return assets?.[0] ? scale(assets[0], isCropped) : null;
}

const pickerOptions = (isCropped: boolean): ImagePickerOptions => ({
  mediaTypes: ['images'],
  allowsEditing: isCropped,
  aspect: [1, 1],
});

async function scale({ uri, width, height }: ImagePickerAsset, isCropped: boolean): Promise<Picture> {
  const { manipulateAsync, SaveFormat } = await import('expo-image-manipulator');
  const saved = await manipulateAsync(uri, isCropped ? cutSquare(width, height) : shrink(width, height), {
    base64: true,
    compress: 0.9,
    format: SaveFormat.JPEG,
  });
  const base64 = saved.base64 ?? '';
  return { path: saved.uri, type: 'image/jpeg', base64, size: Math.floor((base64.length * 3) / 4) };
}

// Browsers let nobody choose the square, and some phones give one that is off by a pixel.
function cutSquare(width: number, height: number): Action[] {
  const side = Math.min(width, height);
  const originX = Math.floor((width - side) / 2);
  const originY = Math.floor((height - side) / 2);
  return [
    { crop: { originX, originY, width: side, height: side } },
    { resize: { width: SIDE, height: SIDE } },
  ];
}

function shrink(width: number, height: number): Action[] {
  if (Math.max(width, height) <= SIDE) return [];
  return [{ resize: width > height ? { width: SIDE } : { height: SIDE } }];
}
