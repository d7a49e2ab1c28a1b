/**
 * Makes a record look as if it came from the real back end's database. Missing fields become null. The record and all
 * nested records get the internal field `__v`. Most operations refuse requests that contain `__v`.
 */
export function toDatabaseRecord(value: unknown): unknown {
  if (value === undefined) return null;
  if (Array.isArray(value)) return value.map(toDatabaseRecord);
  if (typeof value !== 'object' || value === null) return value;
  const fields = Object.entries(value).map(([name, inner]) => [name, toDatabaseRecord(inner)]);
  return { __v: 0, ...Object.fromEntries(fields) };
}
