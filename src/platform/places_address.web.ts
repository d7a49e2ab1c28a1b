import { settings } from './settings';

/** The service answers no page of another site: in a browser the exchange stands in for it. */
export const PLACES_ADDRESS = `${settings.API_URL}v1/places`;
