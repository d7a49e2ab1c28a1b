const SMALL_WORDS = ['And', 'Or', 'Of'];

const joinWords = (words: string[]) =>
  words.map((word, i) => (i && SMALL_WORDS.includes(word) ? word.toLowerCase() : word)).join(' ');

/**
 * Converts a code to an English title: "HEAD_OF_SALES" becomes "Head of Sales". Abbreviations lose their capitals, so
 * "IT_CLERK" becomes "It Clerk".
 */
export const titleOfCode = (code: string) =>
  joinWords(code.split('_').map((word) => word.charAt(0) + word.slice(1).toLowerCase()));

/** Converts the name of an enumeration's member to an English title: `TaxAndITClerk` becomes "Tax and IT Clerk". */
export const titleOfMember = (name: string) => joinWords(name.match(/[A-Z]+(?![a-z])|[A-Z][a-z]+/g) ?? []);
