/*
 * Checks the institution data and the search over it, including the order of the matches.
 */
import { CANADA_FINANCIAL_INSTITUTIONS } from './financial_institutions';
import { searchInstitutions } from './search_institutions';

test('every financial institution has a unique number', () => {
  const numbers = CANADA_FINANCIAL_INSTITUTIONS.map(({ institutionNumber }) => institutionNumber);
  expect(new Set(numbers).size).toBe(115);
  // The last entry is exempt from the three-digit rule: its number is empty, as the "OTHER" case
  // shows.
  expect(numbers.slice(0, -1).every((number) => /^\d{3}$/.test(number))).toBe(true);
});

// A number is the expected count, an array the exact matches. Case and outer spaces are ignored,
// but accents count: "société" finds one entry, "societe" none.
test.each([
  ['', 115],
  [' ', 115],
  ['0', 40],
  ['OTHER', ['']],
  ['001', ['001']],
  ['99', ['899']],
  ['société', ['346']],
  ['societe', []],
  [' td ', ['245', '269', '277', '536', '597', '603']],
])('searching the financial institutions for "%s" finds %s', (text, expected) => {
  const found = searchInstitutions(text).map(({ institutionNumber }) => institutionNumber);
  expect(typeof expected === 'number' ? found.length : found).toEqual(expected);
});
