/**
 * Converts a typed Canadian or American phone number to "+1" and ten digits. Numbers from other countries, or with too
 * few or many digits, stay invalid, so that the form can show an error.
 */
export const toPhoneNumber = (typed: string) => `+1${typed.replace(/[^\d+]/g, '').replace(/^(\+?1)+/, '')}`;
