/**
 * Base URL of the address search on phones, which use Google's service directly.
 */
export const PLACES_ADDRESS = 'https://maps.googleapis.com/maps/api/place';
