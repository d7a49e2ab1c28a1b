import { readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import path from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { type ExchangeAddress, setExchangeAddress } from '../../set_exchange_address';

const BUILD = path.join(__dirname, '../../../dist/web');
const TYPES: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.bundle': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.ttf': 'font/ttf',
};

/** Returns the content type for a path. A path without a file extension is an HTML page. */
function getContentType(url: string) {
  const extension = path.extname(new URL(url, 'http://page').pathname);
  return TYPES[extension || '.html'] ?? 'application/octet-stream';
}

/**
 * Address of a bundler that `scripts/serve.js` has started. If it is set, tests use the current source code instead of
 * the last build.
 */
const { APP_SERVER } = process.env;

async function readBuild(url: string): Promise<Buffer> {
  const { pathname } = new URL(url, 'http://page');
  const file = path.join(BUILD, path.extname(pathname) ? decodeURIComponent(pathname) : 'index.html');
  if (!file.startsWith(BUILD)) throw new Error('outside the build');
  return readFile(file);
}

const TIMEOUT_S = 20;

/** Requests a file from the bundler. Tries again while the bundler is still starting. */
async function fetchFromBundler(url: string): Promise<Response> {
  for (let second = 0; second < TIMEOUT_S; second++) {
    const reply = await fetch(APP_SERVER + url).catch(() => undefined);
    if (reply) return reply;
    await sleep(1000);
  }
  throw new Error(`No response from the bundler at ${APP_SERVER}`);
}

async function readFromBundler(url: string): Promise<Buffer> {
  const reply = await fetchFromBundler(url);
  if (!reply.ok) throw new Error(`The bundler failed to serve ${url}:\n${await reply.text()}`);
  return Buffer.from(await reply.arrayBuffer());
}

/**
 * Serves the app's browser build, connected to the given exchange. If `APP_SERVER` is set, serves the current source
 * code instead.
 */
export async function serveBuild(exchange: ExchangeAddress) {
  const read = async (url: string) => {
    const content = await (APP_SERVER ? readFromBundler(url) : readBuild(url));
    if (!/\.(js|bundle)$/.test(new URL(url, 'http://page').pathname)) return content;
    return setExchangeAddress(content.toString(), exchange);
  };
  const files = new Map<string, ReturnType<typeof read>>();
  const serve = (url: string) => {
    const file = files.get(url) ?? read(url);
    files.set(url, file);
    return file;
  };
  const page = String(await serve('/'));
  await Promise.all([...page.matchAll(/<script src="([^"]+)"/g)].map(([, url = '']) => serve(url)));

  const server = createServer(async ({ url = '/' }, response) => {
    try {
      response.setHeader('content-type', getContentType(url));
      response.end(await serve(url));
    } catch {
      response.writeHead(404).end();
    }
  });
  await new Promise<void>((done) => server.listen(0, '127.0.0.1', done));
  return {
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}/`,
    stop: () => {
      server.closeAllConnections();
      server.close();
    },
  };
}
