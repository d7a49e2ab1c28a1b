/*
 * Accepts WebSocket connections, answers the requests that arrive on them and gives the rest of
 * the exchange a way to send events to clients. Each connection has a session in `world.sessions`
 * from its opening until its socket closes. A request frame is parsed, matched to a handler by
 * name and answered with a frame of the same number. The switches in `world` can disturb this path
 * at several points: they refuse connections, or silence, garble, refuse, delay or duplicate
 * messages.
 */
import type { Server } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import type { Fault } from '../switches';
import type { GatewayHandler, Session, World } from '../types';
import { account } from './account';
import { marketData } from './market_data';
import { createRejection, orders } from './orders';
import { Payload } from './payload';
import { security } from './security';
import { signIn } from './sign_in';
import { tickers } from './tickers';
import { tickets } from './tickets';
import { transfers } from './transfers';

/** Type of a request frame. The gateway ignores all other frames from clients. */
const REQUEST = 0;
const REPLY = 1;
const EVENT = 3;
const NOT_FOUND = 'Endpoint Not Found';

/**
 * A `Map` finds only the names that were put into it. In a plain object, a client could also reach
 * inherited properties such as "constructor".
 */
const publicMethods = new Map<string, GatewayHandler>(
  Object.entries({ ...marketData, ...tickers, ...signIn }),
);
const userMethods = new Map<string, GatewayHandler>(
  Object.entries({ ...account, ...security, ...orders, ...tickets, ...transfers }),
);

/** Opens the trading engine's WebSocket gateway. It uses the same port as the REST API. */
export function openGateway(world: World, server: Server) {
  // The WebSocket server opens no port itself, but takes over sockets from the HTTP server's
  // "upgrade" event.
  const gateway = new WebSocketServer({ noServer: true });
  server.on('upgrade', (request, socket, head) => {
    if (world.switches.offline) socket.destroy();
    else if (world.switches.isIgnoringHandshakes) ignoreHandshake(world, socket);
    else gateway.handleUpgrade(request, socket, head, (opened) => connect(world, opened, socket));
  });
}

/** Neither accepts nor rejects a new socket, so that the client's connection attempt times out. */
function ignoreHandshake(world: World, connection: Duplex) {
  const session: Session = {
    topics: new Set(),
    send: () => undefined,
    mute: () => undefined,
    drop: () => connection.destroy(),
  };
  // The pending connection is registered like an open one, so it can be dropped in the same way.
  world.sessions.add(session);
  connection.on('close', () => world.sessions.delete(session));
  // An "error" event without a listener would end the process. `resume` discards incoming data,
  // without which "end" would not be emitted.
  connection.on('error', session.drop).on('end', session.drop).resume();
}

function connect(world: World, socket: WebSocket, connection: Duplex) {
  let sequence = 0;
  const write = (type: number, number: number, name: string, payload: unknown) => {
    // The payload is a JSON string inside the JSON frame. Strings pass unchanged, which lets a
    // garbled reply stay garbled.
    const o = typeof payload === 'string' ? payload : JSON.stringify(payload);
    // A delayed reply may come after the socket has closed, and is then dropped.
    if (socket.readyState === socket.OPEN) socket.send(JSON.stringify({ m: type, i: number, n: name, o }));
  };
  const session: Session = {
    topics: new Set(),
    send: (event, payload) => {
      if (world.switches.faults.get(event)?.kind === 'silence') return;
      // Events are numbered 2, 4, 6 and so on for each connection. Silenced events use no number,
      // and a duplicate repeats the number of the first copy.
      sequence += 2;
      write(EVENT, sequence, event, payload);
      if (world.switches.isDisorderly) write(EVENT, sequence, event, payload);
    },
    mute: (isMuted) => {
      // Node counts calls of `cork`, so each needs one `uncork`. Ignoring repeated calls keeps
      // them in balance.
      if (isMuted === socket.isPaused) return;
      if (isMuted) {
        connection.cork();
        socket.pause();
      } else {
        connection.uncork();
        socket.resume();
      }
    },
    drop: () => socket.terminate(),
  };
  world.sessions.add(session);
  socket.on('close', () => world.sessions.delete(session));
  socket.on('error', () => socket.terminate());
  socket.on('message', (data) => {
    const frame = parseJson(String(data));
    if (frame?.m !== REQUEST) return;
    const fault = world.switches.findFault(frame.n);
    // The request is carried out even if its reply is then silenced or garbled, so an order can
    // exist without the client knowing.
    const outcome = handleRequest(world, session, frame.n, new Payload(parseJson(frame.o)), fault);
    if (fault?.kind === 'silence') return;
    const reply = fault?.kind === 'garble' ? '{"sta' : outcome;
    const send = () => write(REPLY, frame.i, frame.n, reply);
    const delay = world.switches.delayReply(fault);
    if (delay) void delay.then(send);
    else send();
  });
}

function handleRequest(
  world: World,
  session: Session,
  name: string,
  payload: Payload,
  fault?: Fault,
): unknown {
  const { user } = session;
  // Without a signed-in user, account methods look as if they didn't exist.
  const handler = publicMethods.get(name) ?? (user && userMethods.get(name));
  if (!handler) return NOT_FOUND;
  if (fault?.kind === 'refuse') return refuse(name, session, fault);
  // Requests that name no account pass this check. If their handler needs one, `payload.accountId`
  // throws, and the reply is "Server Error".
  if (payload.has('AccountId') && !user?.accountIds.includes(payload.accountId))
    return { result: false, errormsg: 'Not Authorized', errorcode: 20 };
  try {
    return handler(payload, session, world);
  } catch (error) {
    world.log(`${name}: ${error instanceof Error ? error.stack : error}`);
    return { result: false, errormsg: 'Server Error', errorcode: 102 };
  }
}

function refuse(name: string, session: Session, { message, errorCode }: Fault) {
  if (name !== 'SendOrder' && name !== 'CancelReplaceOrder')
    return { result: false, errormsg: message, errorcode: Number(errorCode ?? 100) };
  // Like the real engine, first replies to the order request, and then sends an event about the rejected order.
  queueMicrotask(() =>
    session.send('NewOrderRejectEvent', { Status: 'Rejected', RejectReason: message.replaceAll(' ', '_') }),
  );
  return createRejection(message);
}

// biome-ignore lint/suspicious/noExplicitAny: frames come from outside and are read field by field
function parseJson(text: string): any {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
