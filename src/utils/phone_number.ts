/**
 * A number as it is sent, "+1" and ten digits, however it was typed. One of another country or length comes out wrong,
 * for the form to say so.
 */
export const toPhoneNumber = (typed: string) => `+1${typed.replace(/[^\d+]/g, '').replace(/^(\+?1)+/, '')}`;
