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
  /** True to crop the image to a square. False to keep its proportions. */
  isCropped: boolean;
  /**
   * Width and height of a cropped image in pixels. For an image that isn't cropped, this is the maximum width and
   * height.
   */
  side?: number;
}

/** Default width and height of an image in pixels, large enough for a profile picture. */
const SIDE = 500;

/** Takes a photo. The app must already have permission to use the camera. Returns null if the user cancels. */
export async function takePicture(options: PictureOptions): Promise<Picture | null> {
  const { launchCameraAsync } = await import('expo-image-picker');
  const { assets } = await launchCameraAsync(pickerOptions(options));
  return assets?.[0] ? scale(assets[0], options) : null;
}

/** Opens the gallery, where the user chooses an image. Returns null if the user cancels. */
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
 * Crops an image to an exact square. The image picker can't do this reliably: it has no crop tool in browsers, and on
 * some phones its result is one pixel too wide or too tall.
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
