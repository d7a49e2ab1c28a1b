import { addCommas } from '@/utils/number_format';

// This file formats numbers and dates itself, because the UI thread doesn't have the platform's formatters.

const inDollars = (text: string) => {
  'worklet';
  return text.startsWith('-') ? `-$${addCommas(text.slice(1))}` : `$${addCommas(text)}`;
};

/** Formats a dollar amount with a fixed number of decimals. */
export function fixedText(value: number, decimals: number): string {
  'worklet';
  return inDollars(value.toFixed(decimals));
}

/** Formats a dollar amount with at most three decimals and without trailing zeros. */
export function shortText(value: number, decimals: number): string {
  'worklet';
  return inDollars(String(Number(value.toFixed(Math.min(decimals, 3)))));
}

const twoDigits = (value: number) => {
  'worklet';
  return String(value).padStart(2, '0');
};

export function clockText(time: number): string {
  'worklet';
  const date = new Date(time);
  return [date.getHours(), date.getMinutes(), date.getSeconds()].map(twoDigits).join(':');
}

export function dayText(time: number): string {
  'worklet';
  const date = new Date(time);
  return [date.getDate(), date.getMonth() + 1, date.getFullYear()].map(twoDigits).join('/');
}
