import { startExchange } from './server';

const { EXCHANGE_PORT = '0', EXCHANGE_HOST, EXCHANGE_FROZEN } = process.env;

/**
 * Prints the exchange's two addresses. `scripts/start.js` reads them from the output. They can also be copied to
 * `.env`.
 */
void startExchange({
  port: Number(EXCHANGE_PORT),
  host: EXCHANGE_HOST || undefined,
  frozen: EXCHANGE_FROZEN === 'true',
  log: console.log,
}).then(({ apiUrl, wsHost }) => console.log(`API_URL=${apiUrl}\nALPHA_POINT_WS_HOST=${wsHost}`));
