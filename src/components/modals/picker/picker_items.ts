import type { AnyText } from '@/translations';

export type PickerItem = { label: string; value: string | number };

export type PickerProps = {
  /** Name of the picker for screen readers. */
  name: AnyText;
  items: readonly PickerItem[];
  /** Value that is selected when the picker opens. */
  chosen: PickerItem['value'];
  /** Called with the value at which a wheel stops, before the user confirms it. */
  onTurn?: (value: PickerItem['value']) => void;
  /** Called with the chosen value, or with undefined if the list is empty. */
  confirm: (value?: PickerItem['value']) => void;
};

/** Returns a copy of the items, sorted by label. */
export const sortByLabel = (items: readonly PickerItem[]) =>
  [...items].sort((a, b) => a.label.localeCompare(b.label));

/** Values that a user record contains for questions that the user was never asked. */
const NO_ANSWERS: readonly PickerItem['value'][] = ['', 'UNKNOWN'];

/**
 * Adds the current choice to the items if it is no longer offered. Otherwise, confirming the picker without a change
 * would replace the user's choice.
 */
export function withChosen(items: readonly PickerItem[], chosen: PickerItem): readonly PickerItem[] {
  const isThere = items.some(({ value }) => value === chosen.value);
  return isThere || NO_ANSWERS.includes(chosen.value) ? items : [chosen, ...items];
}
