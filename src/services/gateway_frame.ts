import { ALPHAPOINT_CONFIG } from '@/config/alphapoint_config';
import { RpcMessageType } from './rpc_message_type';

/** A frame of the trading engine's gateway, as it travels. */
export interface GatewayFrame {
  m: RpcMessageType;
  /** A reply carries the number of its request. */
  i: number;
  /** The engine's name of the method or event. */
  n: string;
  /** The payload, nearly always as JSON text. */
  o: string;
}

const { Level1UpdateEvent, Level2UpdateEvent, TradeDataUpdateEvent, TickerDataUpdateEvent } =
  ALPHAPOINT_CONFIG;
const MARKET_EVENTS: string[] = [
  Level1UpdateEvent,
  Level2UpdateEvent,
  TradeDataUpdateEvent,
  TickerDataUpdateEvent,
];

/** What isn't told to everybody concerns an account. */
export const isAccountEvent = ({ m, n }: GatewayFrame) =>
  m === RpcMessageType.Event && !MARKET_EVENTS.includes(n);

/** Undefined for anything that is no frame. */
export function parseFrame(text: string): GatewayFrame | undefined {
  const frame = parseJson(text);
  return typeof frame === 'object' && frame !== null ? (frame as GatewayFrame) : undefined;
}

/** Some payloads are bare texts, "Endpoint Not Found" among them. */
export const parseFramePayload = (frame: GatewayFrame): unknown => parseJson(frame.o);

function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
