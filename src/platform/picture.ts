import type { Action } from 'expo-image-manipulator';
import type { ImagePickerAsset, ImagePickerOptions } from 'expo-image-picker';

export interface Picture {
  path: string;
  /** Media type, such as "image/jpeg". */
  type: string;
  base64: string;
  /** Size of the image in bytes. */
  size: number;
}

export interface PictureOptions {
  /** If true, crops the image to a square. If false, shrinks it to fit into one. */
  isCropped: boolean;
  /** Side of the square in pixels, into which the image must fit. */
  side?: number;
}

/** Default side in pixels, large enough for a profile picture. */
const SIDE = 500;

/** Takes a photo with the camera. The app must already have permission. Returns null if the user cancels. */
export async function takePicture(options: PictureOptions): Promise<Picture | null> {
  const { launchCameraAsync } = await import('expo-image-picker');
  const { assets } = await launchCameraAsync(pickerOptions(options));
  return assets?.[0] ? scale(assets[0], options) : null;
}

/** Lets the user choose an image from the gallery. Returns null if the user cancels. */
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

/**
 * Crops to a square again after the image picker. Browsers have no crop tool, and some phones return a square that is
 * off by one pixel.
 */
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
