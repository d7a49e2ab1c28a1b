import { readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import path from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { type ExchangeAddress, nameExchange } from '../../name_exchange';

const BUILD = path.join(__dirname, '../../../dist/web');
const TYPES: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.bundle': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.ttf': 'font/ttf',
};

/** Without an ending it is the page, or a screen's code. */
function typeOf(url: string) {
  const ending = path.extname(new URL(url, 'http://page').pathname);
  return TYPES[ending || '.html'] ?? 'application/octet-stream';
}

/** A bundler that `scripts/serve.js` started: with it, tests see each change without a new build. */
const { APP_SERVER } = process.env;

async function readBuilt(url: string): Promise<Buffer> {
  const { pathname } = new URL(url, 'http://page');
  const file = path.join(BUILD, path.extname(pathname) ? decodeURIComponent(pathname) : 'index.html');
  if (!file.startsWith(BUILD)) throw new Error('outside the build');
  return readFile(file);
}

const PATIENCE_S = 20;

/** One that was started just before is not there at once. */
async function askServer(url: string): Promise<Response> {
  for (let second = 0; second < PATIENCE_S; second++) {
    const reply = await fetch(APP_SERVER + url).catch(() => undefined);
    if (reply) return reply;
    await sleep(1000);
  }
  throw new Error(`No bundler answers at ${APP_SERVER}`);
}

async function readServed(url: string): Promise<Buffer> {
  const reply = await askServer(url);
  if (!reply.ok) throw new Error(`The bundler has no code at ${url}:\n${await reply.text()}`);
  return Buffer.from(await reply.arrayBuffer());
}

/**
 * Serves the browser build for the given exchange, once the code of its first screen is there: a bundler that has just
 * started takes a minute for it.
 */
export async function serveBuild(exchange: ExchangeAddress) {
  const read = async (url: string) => {
    const content = await (APP_SERVER ? readServed(url) : readBuilt(url));
    if (!/\.(js|bundle)$/.test(new URL(url, 'http://page').pathname)) return content;
    return nameExchange(content.toString(), exchange);
  };
  const files = new Map<string, ReturnType<typeof read>>();
  const give = (url: string) => {
    const file = files.get(url) ?? read(url);
    files.set(url, file);
    return file;
  };
  const page = String(await give('/'));
  await Promise.all([...page.matchAll(/<script src="([^"]+)"/g)].map(([, url = '']) => give(url)));

  const server = createServer(async ({ url = '/' }, response) => {
    try {
      response.setHeader('content-type', typeOf(url));
      response.end(await give(url));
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
