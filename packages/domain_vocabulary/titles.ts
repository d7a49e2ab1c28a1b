const SMALL_WORDS = ['And', 'Or', 'Of'];

const joinWords = (words: string[]) =>
  words.map((word, i) => (i && SMALL_WORDS.includes(word) ? word.toLowerCase() : word)).join(' ');

/** Converts "TAX_AND_IT_CLERK" to "Tax and It Clerk". */
export const titleOfCode = (code: string) =>
  joinWords(code.split('_').map((word) => word.charAt(0) + word.slice(1).toLowerCase()));

/** Converts `TaxAndITClerk` to "Tax and IT Clerk". Unlike codes, names show which words are abbreviations. */
export const titleOfMember = (name: string) => joinWords(name.match(/[A-Z]+(?![a-z])|[A-Z][a-z]+/g) ?? []);
