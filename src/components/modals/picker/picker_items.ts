import type { AnyText } from '@/translations';

export type PickerItem = { label: string; value: string | number };

export type PickerProps = {
  /** What a screen reader calls the choice. */
  name: AnyText;
  items: readonly PickerItem[];
  /** Where it opens. */
  chosen: PickerItem['value'];
  /** Gets what a wheel stands on, which nobody has confirmed yet. */
  onTurn?: (value: PickerItem['value']) => void;
  /** Gets the chosen value, or nothing from an empty list. */
  confirm: (value?: PickerItem['value']) => void;
};

/** By label, as people look for them; the caller's list keeps its order. */
export const sortByLabel = (items: readonly PickerItem[]) =>
  [...items].sort((a, b) => a.label.localeCompare(b.label));

/** What records hold of people who were never asked. */
const NO_ANSWERS: readonly PickerItem['value'][] = ['', 'UNKNOWN'];

/** The list with the present choice, also where it isn't offered any more: to confirm it must not change it. */
export function withChosen(items: readonly PickerItem[], chosen: PickerItem): readonly PickerItem[] {
  const isThere = items.some(({ value }) => value === chosen.value);
  return isThere || NO_ANSWERS.includes(chosen.value) ? items : [chosen, ...items];
}
