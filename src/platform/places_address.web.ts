import { settings } from './settings';

/**
 * URL of the address search for browsers. The places service rejects requests from web pages, so the local exchange
 * simulates it.
 */
export const PLACES_ADDRESS = `${settings.API_URL}v1/places`;
