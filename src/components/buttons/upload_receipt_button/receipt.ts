import type { Picture } from '@/platform/picture';

const UNITS = ['Bytes', 'kb', 'mb', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB'];

/** Formats a file size with at most two decimals and without trailing zeros. */
export function formatFileSize(bytes: number): string {
  let value = bytes;
  let unit = 0;
  while (value >= 1024) {
    value /= 1024;
    unit += 1;
  }
  return `${Number(value.toFixed(2))} ${UNITS[unit]}`;
}

/** Returns the path, the data URL and the file name of a photo. */
export const getReceiptFields = ({ path, type, base64 }: Picture) =>
  [path, base64 && `data:${type};base64,${base64}`, path.slice(path.lastIndexOf('/') + 1)] as const;
