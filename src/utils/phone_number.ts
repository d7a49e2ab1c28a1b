/**
 * Converts a typed Canadian or American phone number to "+1" and ten digits. The result is invalid for numbers from
 * other countries, and for numbers with too few or too many digits. The form can then show an error.
 */
export const toPhoneNumber = (typed: string) => `+1${typed.replace(/[^\d+]/g, '').replace(/^(\+?1)+/, '')}`;
