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
  /** Port on which the exchange listens. By default, the system chooses a free port. */
  port?: number;
  /**
   * This machine's address in the local network, which phones use to reach the exchange. Without it, only programs on
   * this machine can reach the exchange.
   */
  host?: string;
}

export interface Exchange {
  /** Address of the REST API, for the build setting `API_URL`. */
  apiUrl: string;
  /** Address of the trading engine's gateway, for the build setting `ALPHA_POINT_WS_HOST`. */
  wsHost: string;
  control: Control;
  stop: () => Promise<void>;
}

/** Starts the exchange. The REST API and the trading engine's gateway use the same port. */
export async function startExchange(options: ExchangeOptions = {}): Promise<Exchange> {
  const { port = 0, host: networkAddress } = options;
  const server = createServer();
  // Keeps idle connections open. By default, Node.js closes them after five seconds, but a test can take longer to load
  // its code.
  server.keepAliveTimeout = 0;
  await new Promise<void>((done, fail) => {
    server.once('error', fail);
    server.listen(port, networkAddress ? '0.0.0.0' : '127.0.0.1', done);
  });
  const host = `${networkAddress ?? '127.0.0.1'}:${(server.address() as AddressInfo).port}`;
  const world = createWorld(`http://${host}`, options);
  const control = createControl(world);
  server.on('request', (request, response) => {
    handleRequest(world, control, request, response).catch((error) => {
      // Closes the connection if a request can't be handled, usually because its URL is invalid.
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
  // Allows browsers to send the app's requests to the exchange, although the app's page comes from a different port.
  response.setHeader('access-control-allow-origin', '*');
  response.setHeader('access-control-allow-methods', 'GET, POST, PATCH, DELETE');
  response.setHeader('access-control-allow-headers', request.headers['access-control-request-headers'] ?? '');
  response.setHeader('access-control-max-age', '600');
  response.setHeader('access-control-expose-headers', 'date');
  response.setHeader('date', new Date(world.now()).toUTCString());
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
