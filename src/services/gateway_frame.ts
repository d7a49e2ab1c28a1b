import { RpcMessageType } from './rpc_message_type';

/** A message of the trading engine's gateway, with the field names of its protocol. */
export interface GatewayFrame {
  m: RpcMessageType;
  /** Number of the request. Its reply has the same number. */
  i: number;
  /** Name of the method or event. */
  n: string;
  /** Payload, almost always as a JSON string. */
  o: string;
}

const MARKET_EVENTS: string[] = [
  'Level1UpdateEvent',
  'Level2UpdateEvent',
  'TradeDataUpdateEvent',
  'TickerDataUpdateEvent',
];

/** Returns true for events about an account. These are all events except market data. */
export const isAccountEvent = ({ m, n }: GatewayFrame) =>
  m === RpcMessageType.Event && !MARKET_EVENTS.includes(n);

/** Parses a message from the gateway. Returns undefined if the message is invalid. */
export function parseFrame(text: string): GatewayFrame | undefined {
  const frame = parseJson(text);
  return typeof frame === 'object' && frame !== null ? (frame as GatewayFrame) : undefined;
}

/**
 * Returns the payload of a gateway message. Some payloads are plain text instead of JSON, such as "Endpoint Not Found".
 */
export const parseFramePayload = (frame: GatewayFrame): unknown => parseJson(frame.o);

function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
