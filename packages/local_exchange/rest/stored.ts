/**
 * Returns a record as a database stores it. Fields without a value are null, and each record, nested ones included, has
 * a field of its own. Most calls refuse that field.
 */
export function stored(value: unknown): unknown {
  if (value === undefined) return null;
  if (Array.isArray(value)) return value.map(stored);
  if (typeof value !== 'object' || value === null) return value;
  const fields = Object.entries(value).map(([name, inner]) => [name, stored(inner)]);
  return { __v: 0, ...Object.fromEntries(fields) };
}
