/**
 * Converts a typed Canadian or American phone number to "+1" and ten digits. Any other number becomes an invalid phone
 * number, which `getPhoneValidationError` rejects.
 */
export const toPhoneNumber = (typed: string) => `+1${typed.replace(/[^\d+]/g, '').replace(/^(\+?1)+/, '')}`;
