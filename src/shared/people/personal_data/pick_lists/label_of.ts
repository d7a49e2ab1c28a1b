import { humanizeCode } from './humanize_code';

type Items = readonly { value: string; label: string }[];

/** The label of a stored code; the empty text where the list has none. */
export const labelOf = (items: Items, code?: string) =>
  items.find(({ value }) => value === code)?.label ?? '';

/** Words are made only of a code that the list doesn't know. */
export const labelOrWords = (items: Items, code?: string) => labelOf(items, code) || humanizeCode(code);
