/** Field of the user's profile in which null means that the user still has to take the staking assessment. */
const NULLABLE = 'stakingQuestionnaireStatus';

/**
 * Removes fields with the value null from records, and null itself from lists of records. Changes the data in place.
 */
export function withoutNulls<Data>(data: Data): Data {
  if (typeof data !== 'object' || data === null) return data;
  if (Array.isArray(data) && data.includes(null) && !isTuple(data)) {
    data.splice(0, data.length, ...data.filter((one) => one !== null));
  }
  const record = data as Record<string, unknown>;
  for (const [name, value] of Object.entries(record)) {
    if (value === null && name !== NULLABLE && !Array.isArray(data)) delete record[name];
    else withoutNulls(value);
  }
  return data;
}

/**
 * Returns true for lists that contain numbers or strings. Their values are read by position, so null must stay in them.
 */
const isTuple = (list: unknown[]) => list.some((one) => typeof one !== 'object');
