import type { IncomingMessage, ServerResponse } from 'node:http';
import { areas } from './rest/areas';
import { refuse } from './rest/refuse';
import { findRoute } from './routes';
import type { Fault } from './switches';
import { userOfAccessToken } from './tokens';
import { Refusal, type RestArea, type World } from './types';

const handlers: RestArea = Object.assign({}, ...areas);

/** Answers one call under "/v1". */
export async function answerRest(world: World, request: IncomingMessage, response: ServerResponse) {
  const address = new URL(request.url ?? '/', 'http://exchange');
  const found = findRoute(request.method ?? 'GET', address.pathname.replace(/^\/v1/, ''));
  const fault = found && world.switches.faults.get(found.route.name);
  const [status, reply] = await run(world, request, address.searchParams, found, fault);
  if (fault?.kind === 'silence') return;
  if (fault?.kind === 'delay') await new Promise((done) => setTimeout(done, fault.milliseconds));
  writeJson(response, status, reply);
}

async function run(
  world: World,
  request: IncomingMessage,
  query: URLSearchParams,
  found: ReturnType<typeof findRoute>,
  fault?: Fault,
): Promise<[status: number, reply: unknown]> {
  try {
    const body = await readJson(request);
    const handler = found && handlers[found.route.name];
    const token = /^Bearer (.+)$/.exec(request.headers.authorization ?? '')?.[1];
    const user = token ? userOfAccessToken(world, token) : undefined;
    if (!user && /^\/user(\/|$)/.test(found?.route.path ?? '')) refuse('Unauthorized', 'SYS0002', 401);
    if (fault?.kind === 'refuse') refuse(fault.message, fault.errorCode, fault.status);
    if (!handler) refuse('Not found', 'SYS0001', 404);
    const { headers } = request;
    return [200, await handler({ path: found.values, query, body, headers, user, world })];
  } catch (error) {
    if (error instanceof Refusal) return [error.status, error.body];
    world.log(`${found?.route.name}: ${error instanceof Error ? error.stack : error}`);
    return [500, { error: 'Internal error', errorCode: 'SYS0000', message: 'Internal error' }];
  }
}

export async function readJson(request: IncomingMessage): Promise<unknown> {
  const pieces: Buffer[] = [];
  for await (const piece of request) pieces.push(piece as Buffer);
  const text = Buffer.concat(pieces).toString();
  if (!text) return {};
  try {
    return JSON.parse(text);
  } catch {
    refuse('The body is not JSON', 'SYS0003');
  }
}

/** Nothing to say is a reply without a body. */
export function writeJson(response: ServerResponse, status: number, body: unknown) {
  response.writeHead(status, { 'content-type': 'application/json' });
  response.end(body === undefined ? undefined : JSON.stringify(body));
}
