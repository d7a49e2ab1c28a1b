import { CANADA_FINANCIAL_INSTITUTIONS } from './financial_institutions';

/** By any part of the name or of the number, in the table's order. */
export function searchInstitutions(text: string) {
  const name = text.toLowerCase();
  return CANADA_FINANCIAL_INSTITUTIONS.filter(
    ({ institutionName, institutionNumber }) =>
      institutionName.toLowerCase().includes(name) || institutionNumber.includes(text),
  );
}
