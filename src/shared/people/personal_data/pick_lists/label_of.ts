/** The label of a stored code; the empty text where the list has none. */
export const labelOf = (items: readonly { value: string; label: string }[], code?: string) =>
  items.find(({ value }) => value === code)?.label ?? '';
