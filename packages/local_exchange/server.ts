import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { isChartPagePath, serveChartPage } from './chart_page/chart_page';
import { type Control, createControl } from './control/control';
import { openGateway } from './gateway/server';
import { serveGiftCard } from './gift_cards';
import { serveIcon } from './icons';
import { serveWebSite } from './rest/web_site';
import { handleRest, parseJson, writeJson } from './rest_api';
import type { World } from './types';
import { createWorld, type WorldOptions } from './world';

const TICK_MS = 400;

export interface ExchangeOptions extends WorldOptions {
  /** Port of the exchange. 0 chooses a free one. */
  port?: number;
  /**
   * This machine's address in its network, so that phones can reach the exchange. By default, only this machine can.
   */
  host?: string;
}

export interface Exchange {
  /** Values of the build settings `API_URL` and `ALPHA_POINT_WS_HOST`. */
  apiUrl: string;
  wsHost: string;
  control: Control;
  stop: () => Promise<void>;
}

/** Starts the REST API and the engine's gateway on one port. */
export async function startExchange(options: ExchangeOptions = {}): Promise<Exchange> {
  const { port = 0, host: networkAddress } = options;
  const server = createServer();
  server.keepAliveTimeout = 0; // loading code in a test may take longer than the default of five seconds
  await new Promise<void>((done, fail) => {
    server.once('error', fail);
    server.listen(port, networkAddress ? '0.0.0.0' : '127.0.0.1', done);
  });
  const host = `${networkAddress ?? '127.0.0.1'}:${(server.address() as AddressInfo).port}`;
  const world = createWorld(`http://${host}`, options);
  const control = createControl(world);
  server.on('request', (request, response) => {
    handleRequest(world, control, request, response).catch((error) => {
      // usually an invalid address
      world.log(String(error));
      response.destroy();
    });
  });
  openGateway(world, server);
  const ticks = setInterval(() => world.marketMaker.tick(), TICK_MS);

  return {
    apiUrl: `http://${host}/`,
    wsHost: `ws://${host}`,
    control,
    stop: () =>
      new Promise((done) => {
        clearInterval(ticks);
        control.dropSockets();
        server.close(() => done());
        server.closeAllConnections();
      }),
  };
}

async function handleRequest(
  world: World,
  control: Control,
  request: IncomingMessage,
  response: ServerResponse,
) {
  const path = request.url ?? '/';
  if (path.startsWith('/control/')) return handleControl(control, request, response);
  if (world.switches.offline) return request.socket.destroy();
  // the app's page has another port
  response.setHeader('access-control-allow-origin', '*');
  response.setHeader('access-control-allow-methods', 'GET, POST, PATCH, DELETE');
  response.setHeader('access-control-allow-headers', request.headers['access-control-request-headers'] ?? '');
  response.setHeader('access-control-max-age', '600');
  if (request.method === 'OPTIONS') return response.writeHead(204).end();
  if (path.startsWith('/icons/')) return serveIcon(world, path, response);
  if (path.startsWith('/gifts/')) return serveGiftCard(path, response);
  if (path.startsWith('/web/')) return serveWebSite(world, path, response);
  if (isChartPagePath(path)) return serveChartPage(world, path, response);
  return handleRest(world, request, response);
}

async function handleControl(control: Control, request: IncomingMessage, response: ServerResponse) {
  const name = (request.url ?? '').slice('/control/'.length) as keyof Control;
  if (request.method !== 'POST' || !Object.hasOwn(control, name))
    return writeJson(response, 404, { error: `Unknown control: ${name}` });
  try {
    const values = await parseJson(request);
    const run = control[name] as (...values: unknown[]) => unknown;
    writeJson(response, 200, run.apply(control, Array.isArray(values) ? values : []));
  } catch (error) {
    writeJson(response, 400, { error: error instanceof Error ? error.message : String(error) });
  }
}
