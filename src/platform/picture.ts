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
  /** Cut to a square; else the whole picture is made to fit into one. */
  isCropped: boolean;
  /** Of the square, in points. */
  side?: number;
}

/** Enough for a face. */
const SIDE = 500;

/** From the camera, once the app may use it. Null when the person turns away. */
export async function takePicture(options: PictureOptions): Promise<Picture | null> {
  const { launchCameraAsync } = await import('expo-image-picker');
  const { assets } = await launchCameraAsync(pickerOptions(options));
  return assets?.[0] ? scale(assets[0], options) : null;
}

/** From the gallery. Null when the person turns away. */
export async function choosePicture(options: PictureOptions): Promise<Picture | null> {
  const { launchImageLibraryAsync } = await import('expo-image-picker');
  const { assets } = await launchImageLibraryAsync(pickerOptions(options));
  return assets?.[0] ? scale(assets[0], options) : null;
}

const pickerOptions = ({ isCropped }: PictureOptions): ImagePickerOptions => ({
  mediaTypes: ['images'],
  allowsEditing: isCropped,
  aspect: [1, 1],
});

async function scale(
  { uri, width, height }: ImagePickerAsset,
  { isCropped, side = SIDE }: PictureOptions,
): Promise<Picture> {
  const { manipulateAsync, SaveFormat } = await import('expo-image-manipulator');
  const saved = await manipulateAsync(uri, (isCropped ? cutSquare : shrink)(width, height, side), {
    base64: true,
    compress: 0.9,
    format: SaveFormat.JPEG,
  });
  const base64 = saved.base64 ?? '';
  return { path: saved.uri, type: 'image/jpeg', base64, size: Math.floor((base64.length * 3) / 4) };
}

// Browsers let nobody choose the square, and some phones give one that is off by a pixel.
function cutSquare(width: number, height: number, side: number): Action[] {
  const shorter = Math.min(width, height);
  const originX = Math.floor((width - shorter) / 2);
  const originY = Math.floor((height - shorter) / 2);
  return [
    { crop: { originX, originY, width: shorter, height: shorter } },
    { resize: { width: side, height: side } },
  ];
}

function shrink(width: number, height: number, side: number): Action[] {
  if (Math.max(width, height) <= side) return [];
  return [{ resize: width > height ? { width: side } : { height: side } }];
}
