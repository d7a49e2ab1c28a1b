export type PickerItem = { label: string; value: string | number };

/** By label, as people look for them; the caller's list keeps its order. */
export const sortByLabel = (items: readonly PickerItem[]) =>
  [...items].sort((a, b) => a.label.localeCompare(b.label));

/** What Confirm hands over: the choice, or the first item, which a wheel shows until it is turned. */
export const confirmedValue = (sorted: readonly PickerItem[], active: PickerItem['value']) =>
  (sorted.find(({ value }) => value === active) ?? sorted[0])?.value;
