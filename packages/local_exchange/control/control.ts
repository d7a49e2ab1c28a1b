import { findMarket } from '../lookup';
import { getExchangeRate } from '../prices';
import { type Fault, Switches } from '../switches';
import type { World } from '../types';
import { ordersControl } from './orders';
import { stakingControl } from './staking';
import { usersControl } from './users';
import { walletsControl } from './wallets';

/**
 * Controls the exchange in tests and development. Tests call these functions directly. Other programs send the
 * arguments as a JSON list: POST /control/refuse ["SendOrder", "No funds"].
 */
export function createControl(world: World) {
  const { switches } = world;
  const setFault = (name: string, kind: Fault['kind'], more: Partial<Fault> = {}) => {
    switches.faults.set(name, { kind, message: 'Refused', status: 400, milliseconds: 0, ...more });
  };

  return {
    ...ordersControl(world),
    ...walletsControl(world),
    ...usersControl(world),
    ...stakingControl(world),

    /** Refuses all requests for a REST operation or an engine method until `restore` is called. */
    refuse(name: string, message = 'Refused', more: { errorCode?: string; status?: number } = {}) {
      setFault(name, 'refuse', { message, ...more });
    },
    /** Processes requests for an operation immediately, but delays the replies. */
    delay(name: string, milliseconds: number) {
      setFault(name, 'delay', { milliseconds });
    },
    /**
     * Processes the next request for an operation, but holds back the reply. Resolves when the exchange has processed the
     * request, with a function that sends the reply. Only for tests.
     */
    hold: (name: string) => new Promise<() => void>((resolve) => setFault(name, 'hold', { onHold: resolve })),
    /** Processes requests for an operation, but never replies to them. */
    silence(name: string) {
      setFault(name, 'silence');
    },
    /**
     * Processes requests for an operation, but sends unreadable replies: incomplete JSON from the engine, or a proxy's
     * error page from the REST API.
     */
    garble(name: string) {
      setFault(name, 'garble');
    },
    /**
     * Answers requests for a REST operation with a web page and status 200 instead of processing them, as a hotel's
     * Wi-Fi does before the guest has signed in.
     */
    intercept(name: string) {
      setFault(name, 'intercept');
    },
    /**
     * Delays and reorders all replies, sends events before the replies to which they belong, and sends each event
     * twice.
     */
    disorder(isOn = true) {
      switches.isDisorderly = isOn;
    },
    /** Ends the simulated fault of one operation. Without a name, ends all simulated faults of the exchange. */
    restore(name?: string) {
      if (name) switches.faults.delete(name);
      else {
        Object.assign(switches, new Switches());
        this.muteSockets(false);
      }
    },

    dropSockets() {
      for (const session of world.sessions) session.drop();
    },
    /**
     * Keeps the current sockets open, but blocks all their traffic, as if the phone had been asleep. New sockets work.
     */
    muteSockets(areMuted = true) {
      for (const session of world.sessions) session.mute(areMuted);
    },
    /** Leaves new sockets waiting: the exchange neither accepts nor rejects them. */
    ignoreHandshakes(areIgnored = true) {
      switches.isIgnoringHandshakes = areIgnored;
    },
    /** Closes all sockets and stops responding to requests. Only control calls still work. */
    offline(isOffline = true) {
      switches.offline = isOffline;
      if (isOffline) this.dropSockets();
    },
    maintenance(isOn = true) {
      switches.flags.isUnderMaintenance = isOn;
    },
    flag(name: string, value: boolean | string) {
      switches.flags[name] = value;
    },
    accessTokenSeconds(seconds: number) {
      switches.accessTokenSeconds = seconds;
    },
    fillPool(symbol: string, isFull = true) {
      if (isFull) switches.fullPools.add(symbol);
      else switches.fullPools.delete(symbol);
    },

    /** Stops the market maker. After that, order books and prices change only through users' orders. */
    freeze(isFrozen = true) {
      world.prices.freeze(isFrozen);
    },
    /** Sets the price of a market, even if the market maker is stopped. Example: publish("BTC/CAD", 100000). */
    publish(pair: string, price: number) {
      const market = findMarket(world, pair);
      const quoteValue = getExchangeRate(world, market.product2Symbol, 'CAD').toNumber();
      world.prices.publish(market.product1Symbol, price * quoteValue);
      for (const one of world.markets)
        if ([one.product1Symbol, one.product2Symbol].includes(market.product1Symbol))
          world.marketMaker.settle(one);
    },

    /** Returns all emails that the exchange has sent, newest first. With `to`, returns only those to this address. */
    mails(to?: string) {
      return world.mails.filter((mail) => !to || mail.to === to).reverse();
    },
  };
}

export type Control = ReturnType<typeof createControl>;
