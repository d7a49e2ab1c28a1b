/*
 * Turns HTTP requests into calls of the REST handlers and their results into JSON replies.
 * `handleRest` finds the route and any fault that is switched on for it, `run` reads the body,
 * identifies the user and calls the handler, and `writeJson` sends the result. Refusals travel as
 * thrown errors until `run` converts them to a status and a body.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { areas } from './rest/areas';
import { checkBody } from './rest/bodies';
import { toDatabaseRecord } from './rest/database_record';
import { createRefusalBody, refuse } from './rest/refuse';
import { findRoute, type RouteName } from './routes';
import type { Fault } from './switches';
import { findUserByAccessToken } from './tokens';
import { Refusal, type RestArea, type World } from './types';

/**
 * If two areas define the same operation, the later one in `areas` wins.
 */
const handlers: RestArea = Object.assign({}, ...areas);

/**
 * Operations that return records from the back end's database. These records contain the database's internal field
 * `__v`, and null instead of missing values.
 */
const DATABASE_OPERATIONS: RouteName[] = [
  'userGetUserAndVerificationTicket',
  'cryptoAddressesGet',
  'cryptoAddressesCreate',
  'cryptoAddressesUpdate',
  'bankAccountsGet',
  'bankAccountsCreate',
  'getUserTrustedContacts',
  'priceMovementAlertsGet',
  'recurringPurchasesGetSubscriptions',
  'recurringPurchasesGetTickets',
];

/** Responds to a REST request, for example "GET /v1/user". */
export async function handleRest(world: World, request: IncomingMessage, response: ServerResponse) {
  // The base address only serves to parse `request.url`, which is usually just a path.
  const address = new URL(request.url ?? '/', 'http://exchange');
  // Route paths have no version prefix: "/v1/user" is looked up as "/user". Paths without the
  // prefix stay as they are.
  const found = findRoute(request.method ?? 'GET', address.pathname.replace(/^\/v1/, ''));
  const fault = found && world.switches.findFault(found.route.name);
  // This fault replaces the whole operation: the handler doesn't run, so nothing changes in the
  // world.
  if (fault?.kind === 'intercept') {
    response.writeHead(200, { 'content-type': 'text/html' }).end('<!doctype html><title>Welcome</title>');
    return;
  }
  // The handler runs before the next two faults take effect. With "silence" or "garble", an order
  // or a change can therefore succeed although the client never gets a proper reply.
  const [status, reply] = await run(world, request, address.searchParams, found, fault);
  if (fault?.kind === 'silence') return;
  if (fault?.kind === 'garble') {
    response.writeHead(502, { 'content-type': 'text/html' }).end('<html>Bad gateway</html>');
    return;
  }
  await world.switches.delayReply(fault);
  writeJson(response, status, reply);
}

async function run(
  world: World,
  request: IncomingMessage,
  query: URLSearchParams,
  found: ReturnType<typeof findRoute>,
  fault?: Fault,
): Promise<[status: number, reply: unknown]> {
  const name = found?.route.name;
  try {
    // Parsed inside the `try` block so that a malformed body gets a regular refusal.
    const body = await parseJson(request);
    const handler = name && handlers[name];
    const token = /^Bearer (.+)$/.exec(request.headers.authorization ?? '')?.[1];
    const user = token ? findUserByAccessToken(world, token) : undefined;
    // Matches "/user" and "/user/...", but not "/users". An unknown path becomes an empty string
    // here and gets the 404 below instead of a 401.
    if (!user && /^\/user(\/|$)/.test(found?.route.path ?? '')) refuse('Unauthorized', 'SYS0002', 401);
    // Comes after the check of the access token, so a missing sign-in is reported as such even
    // while this fault is on.
    if (fault?.kind === 'refuse') refuse(fault.message, fault.errorCode, fault.status);
    if (!handler) refuse('Not found', 'SYS0001', 404);
    checkBody(name, body);
    const { headers } = request;
    const reply = await handler({ path: found.values, query, body, headers, user, world });
    // An undefined reply is passed on unchanged, so that `writeJson` sends an empty body.
    return [200, DATABASE_OPERATIONS.includes(name) && reply ? toDatabaseRecord(reply) : reply];
  } catch (error) {
    if (error instanceof Refusal) return [error.status, createRefusalBody(error, name)];
    // Unexpected errors are logged in full, but the client sees only a general message.
    world.log(`${name}: ${error instanceof Error ? error.stack : error}`);
    return [500, { error: 'Internal error' }];
  }
}

export async function parseJson(request: IncomingMessage): Promise<unknown> {
  const pieces: Buffer[] = [];
  for await (const piece of request) pieces.push(piece as Buffer);
  const text = Buffer.concat(pieces).toString();
  // Requests without a body, such as most GET requests, count as an empty object, so handlers can
  // read fields from it.
  if (!text) return {};
  try {
    return JSON.parse(text);
  } catch {
    refuse('The body is not JSON', 'SYS0003');
  }
}

/** Sends a JSON response. If the body is undefined, the response is empty. */
export function writeJson(response: ServerResponse, status: number, body: unknown) {
  response.writeHead(status, { 'content-type': 'application/json' });
  response.end(body === undefined ? undefined : JSON.stringify(body));
}
