import { readFile } from 'node:fs/promises';
import type { ServerResponse } from 'node:http';
import path from 'node:path';
import { createCandles } from '../market/candles';
import { writeJson } from '../rest_api';
import type { World } from '../types';

const FILES: Record<string, [type: string, locate: () => string]> = {
  '/': ['text/html; charset=utf-8', () => path.join(__dirname, 'page.html')],
  '/chart/page.js': ['text/javascript', () => path.join(__dirname, 'page.js')],
  '/chart/orders.js': ['text/javascript', () => path.join(__dirname, 'orders.js')],
  '/chart/menus.js': ['text/javascript', () => path.join(__dirname, 'menus.js')],
  '/chart/library.js': [
    'text/javascript',
    () => path.join(require.resolve('klinecharts'), '../umd/klinecharts.min.js'),
  ],
};

/**
 * Returns true for addresses of the chart page. The local exchange serves its own chart page in place of the real
 * exchange's.
 */
export const isChartPagePath = (address: string) => /^\/(\?|chart\/)/.test(address);

export async function serveChartPage(world: World, address: string, response: ServerResponse) {
  const { pathname, searchParams } = new URL(address, 'http://chart');
  if (pathname === '/chart/candles') return writeJson(response, 200, createHistory(world, searchParams));
  const [type, locate] = FILES[pathname] ?? [];
  if (!type || !locate) return response.writeHead(404).end();
  response.writeHead(200, { 'content-type': type }).end(await readFile(locate()));
}

/**
 * Returns the latest candles of a market, or those before a given time, in the format of the engine's
 * "GetTickerHistory" reply.
 */
function createHistory({ markets, prices }: World, query: URLSearchParams) {
  const symbol = query.get('symbol');
  const market = markets.find((one) => one.product1Symbol + one.product2Symbol === symbol);
  const period = Number(query.get('seconds')) * 1000;
  if (!market || !(period >= 60_000)) return undefined;
  const to = Number(query.get('before')) || prices.time();
  const { priceDecimals, quantityDecimals } = market;
  const rows = createCandles(prices, market, period, to - Number(query.get('count')) * period, to);
  return { priceDecimals, quantityDecimals, rows };
}
