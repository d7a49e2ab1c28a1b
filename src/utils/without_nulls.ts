/** The only field in which null has a meaning: the user hasn't taken the staking assessment yet. */
const NULLABLE = 'stakingQuestionnaireStatus';

/** Removes null fields from records, and null records from lists, in place. */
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

/** Lists that contain numbers or texts are read by position, so their nulls must stay. */
const isTuple = (list: unknown[]) => list.some((one) => typeof one !== 'object');
