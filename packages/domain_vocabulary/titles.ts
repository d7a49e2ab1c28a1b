const SMALL_WORDS = ['And', 'Or', 'Of'];

const joinWords = (words: string[]) =>
  words.map((word, i) => (i && SMALL_WORDS.includes(word) ? word.toLowerCase() : word)).join(' ');

/** "TAX_AND_IT_CLERK" gives "Tax and It Clerk". */
export const titleOfCode = (code: string) =>
  joinWords(code.split('_').map((word) => word.charAt(0) + word.slice(1).toLowerCase()));

/** `TaxAndITClerk` gives "Tax and IT Clerk": names, unlike codes, show which words are abbreviations. */
export const titleOfMember = (name: string) => joinWords(name.match(/[A-Z]+(?![a-z])|[A-Z][a-z]+/g) ?? []);
