import { settings } from './settings';

/** The places service rejects requests from web pages, so browsers use the local exchange's copy. */
export const PLACES_ADDRESS = `${settings.API_URL}v1/places`;
