import { humanizeCode } from '@/utils/humanize_code';

type Items = readonly { value: string; label: string }[];

/** Returns the label of a stored code, or an empty string if the list doesn't contain the code. */
export const getLabel = (items: Items, code?: string) =>
  items.find(({ value }) => value === code)?.label ?? '';

/** Returns the label of a stored code. If the list doesn't contain the code, converts the code to words. */
export const getLabelOrWords = (items: Items, code?: string) => getLabel(items, code) || humanizeCode(code);
