/**
 * A record as a database gives it away: fields without a value are null, and it has fields of its own, in nested
 * records too, that nobody may send back.
 */
export function stored(value: unknown): unknown {
  if (value === undefined) return null;
  if (Array.isArray(value)) return value.map(stored);
  if (typeof value !== 'object' || value === null) return value;
  const fields = Object.entries(value).map(([name, inner]) => [name, stored(inner)]);
  return { __v: 0, ...Object.fromEntries(fields) };
}
