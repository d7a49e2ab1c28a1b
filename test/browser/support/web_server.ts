import { readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import path from 'node:path';

const BUILD = path.join(__dirname, '../../../dist/web');
const TYPES: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.ttf': 'font/ttf',
};

type Exchange = { apiUrl: string; wsHost: string };

/** Serves the browser build, which names an exchange that doesn't exist: the given one takes its place. */
export async function serveBuild({ apiUrl, wsHost }: Exchange) {
  const read = async (file: string) => {
    const content = await readFile(file);
    if (!file.endsWith('.js')) return content;
    return content
      .toString()
      .replaceAll('http://exchange.invalid/', apiUrl)
      .replaceAll('ws://exchange.invalid', wsHost);
  };
  const files = new Map<string, ReturnType<typeof read>>();
  const server = createServer(async ({ url = '/' }, response) => {
    const { pathname } = new URL(url, 'http://page');
    const file = path.join(BUILD, path.extname(pathname) ? decodeURIComponent(pathname) : 'index.html');
    try {
      if (!file.startsWith(BUILD)) throw new Error('outside the build');
      if (!files.has(file)) files.set(file, read(file));
      response.setHeader('content-type', TYPES[path.extname(file)] ?? 'application/octet-stream');
      response.end(await files.get(file));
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
