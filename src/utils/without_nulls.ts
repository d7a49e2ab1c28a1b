/** The one field whose null says something: this assessment has yet to be taken. */
const TELLING = 'stakingQuestionnaireStatus';

/**
 * Takes whatever has no value out of the records, in place, and out of lists of them: what the back end calls null is
 * absent for the app.
 */
export function withoutNulls<Data>(data: Data): Data {
  if (typeof data !== 'object' || data === null) return data;
  if (Array.isArray(data) && data.includes(null) && !hasPlaces(data)) {
    data.splice(0, data.length, ...data.filter((one) => one !== null));
  }
  const record = data as Record<string, unknown>;
  for (const [name, value] of Object.entries(record)) {
    if (value === null && name !== TELLING && !Array.isArray(data)) delete record[name];
    else withoutNulls(value);
  }
  return data;
}

/** What holds a time, an amount or a name is read by its places. */
const hasPlaces = (list: unknown[]) => list.some((one) => typeof one !== 'object');
