/** Addresses of a local exchange's REST API and gateway. */
export type ExchangeAddress = { apiUrl: string; wsHost: string };

/** Replaces the placeholder addresses in the app's build with those of a local exchange. */
export function setExchangeAddress(code: string, { apiUrl, wsHost }: ExchangeAddress): string {
  const address = apiUrl.replace(/\/$/, '');
  return code
    .replaceAll('http://exchange.invalid', address)
    .replaceAll('ws://exchange.invalid', wsHost)
    .replaceAll('http://chart.invalid', address.replace('127.0.0.1', 'localhost'));
}
