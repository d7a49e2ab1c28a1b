import type { Picture } from '@/platform/picture';

const UNITS = ['Bytes', 'kb', 'mb', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB'];

/** A file's size as people read it: at most two decimals, no zeros behind the last digit. */
export function sizeText(bytes: number): string {
  let value = bytes;
  let unit = 0;
  while (value >= 1024) {
    value /= 1024;
    unit += 1;
  }
  return `${Number(value.toFixed(2))} ${UNITS[unit]}`;
}

/** The path, the data URL and the file name of a picked picture. */
export const receiptOf = ({ path, type, base64 }: Picture) =>
  [path, base64 && `data:${type};base64,${base64}`, path.slice(path.lastIndexOf('/') + 1)] as const;
