/**
 * Returns a Canadian or American number as "+1" and ten digits. A number of another country or length stays invalid, and
 * the form reports it.
 */
export const toPhoneNumber = (typed: string) => `+1${typed.replace(/[^\d+]/g, '').replace(/^(\+?1)+/, '')}`;
