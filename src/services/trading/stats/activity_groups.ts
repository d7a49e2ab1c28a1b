/** Entries of an activity list with the same key, for example all entries of one day. */
export type ActivityGroup<Entry> = readonly [key: string, entries: readonly Entry[]];

type Groups<Entry> = readonly ActivityGroup<Entry>[] | null | undefined;

/**
 * Joins two consecutive parts of an activity list. Merges a group that starts in the first part and continues in the
 * second.
 */
export function mergeGroups<Entry>(first: Groups<Entry>, second: Groups<Entry>): ActivityGroup<Entry>[] {
  const last = first?.at(-1);
  const next = second?.[0];
  if (!first || !last) return [];
  if (!second || !next) return [...first];
  const [key, entries] = last;
  const [nextKey, nextEntries] = next;
  if (key !== nextKey) return [...first, ...second];
  return [...first.slice(0, -1), [key, [...entries, ...nextEntries]], ...second.slice(1)];
}

export const entriesOf = <Entry>(groups: Groups<Entry>): Entry[] =>
  (groups ?? []).flatMap(([, entries]) => entries);
