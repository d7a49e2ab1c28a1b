/**
 * Adds to a record what the real back end's database adds: null for each missing field, and an internal field `__v` in
 * the record and all nested records. Most operations refuse requests that contain `__v`.
 */
export function toDatabaseRecord(value: unknown): unknown {
  if (value === undefined) return null;
  if (Array.isArray(value)) return value.map(toDatabaseRecord);
  if (typeof value !== 'object' || value === null) return value;
  const fields = Object.entries(value).map(([name, inner]) => [name, toDatabaseRecord(inner)]);
  return { __v: 0, ...Object.fromEntries(fields) };
}
