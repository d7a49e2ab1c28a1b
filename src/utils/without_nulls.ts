/** The one field whose null says something: this assessment has yet to be taken. */
const TELLING = 'stakingQuestionnaireStatus';

/** Takes every field without a value out of the records, in place: what the back end calls null is absent for the app. */
export function withoutNulls<Data>(data: Data): Data {
  if (typeof data !== 'object' || data === null) return data;
  const record = data as Record<string, unknown>;
  for (const [name, value] of Object.entries(record)) {
    // a list keeps its places
    if (value === null && name !== TELLING && !Array.isArray(data)) delete record[name];
    else withoutNulls(value);
  }
  return data;
}
