/** As the local exchange tells it. */
export type ExchangeAddress = { apiUrl: string; wsHost: string };

/** A build's code names an exchange that doesn't exist: the given one takes its place. */
export function nameExchange(code: string, { apiUrl, wsHost }: ExchangeAddress): string {
  const address = apiUrl.replace(/\/$/, '');
  return code
    .replaceAll('http://exchange.invalid', address)
    .replaceAll('ws://exchange.invalid', wsHost)
    .replaceAll('http://chart.invalid', address.replace('127.0.0.1', 'localhost'));
}
