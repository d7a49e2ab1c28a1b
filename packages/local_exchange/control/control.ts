import { findMarket } from '../lookup';
import { getExchangeRate } from '../prices';
import { type Fault, Switches } from '../switches';
import { getCurrentCode } from '../two_factor';
import type { World } from '../types';
import { ordersControl } from './orders';
import { stakingControl } from './staking';
import { usersControl } from './users';
import { walletsControl } from './wallets';

/**
 * Controls the exchange in tests and development. Tests call these functions directly. From outside, send the arguments
 * as a JSON list: POST /control/refuse ["SendOrder", "No funds"].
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

    /** Rejects a REST operation or an engine method until `restore`. */
    refuse(name: string, message = 'Refused', more: { errorCode?: string; status?: number } = {}) {
      setFault(name, 'refuse', { message, ...more });
    },
    /** Processes requests immediately, but replies later. */
    delay(name: string, milliseconds: number) {
      setFault(name, 'delay', { milliseconds });
    },
    /** Processes requests, but never replies. */
    silence(name: string) {
      setFault(name, 'silence');
    },
    /** Processes requests, but sends unreadable replies: incomplete JSON from the engine, a proxy's error page over REST. */
    garble(name: string) {
      setFault(name, 'garble');
    },
    /** Delays and reorders replies, sends events before them, and sends each event twice. */
    disorder(isOn = true) {
      switches.isDisorderly = isOn;
    },
    /** Resets one operation, or all switches. */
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
    /** Keeps current sockets open without any traffic, as after a phone's sleep. New sockets work. */
    muteSockets(areMuted = true) {
      for (const session of world.sessions) session.mute(areMuted);
    },
    /** Neither opens nor rejects new sockets. */
    ignoreHandshakes(areIgnored = true) {
      switches.isIgnoringHandshakes = areIgnored;
    },
    /** Stops all responses, except to control calls. */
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

    /** Stops the market maker. Order books and prices then change only through orders. */
    freeze(isFrozen = true) {
      world.prices.freeze(isFrozen);
    },
    /** Sets the price of a market, frozen or not: publish("BTC/CAD", 100000). */
    publish(pair: string, price: number) {
      const market = findMarket(world, pair);
      const quoteValue = getExchangeRate(world, market.product2Symbol, 'CAD').toNumber();
      world.prices.publish(market.product1Symbol, price * quoteValue);
      for (const one of world.markets)
        if ([one.product1Symbol, one.product2Symbol].includes(market.product1Symbol))
          world.marketMaker.settle(one);
    },

    /** Returns sent mails, the newest first. */
    mails(to?: string) {
      return world.mails.filter((mail) => !to || mail.to === to).reverse();
    },
    /** Returns the user's current two-factor code. */
    code(userName: string): string {
      const user = world.users.find((one) => one.userName === userName);
      if (!user) throw new Error(`No user ${userName}`);
      return getCurrentCode(user.twoFactorSecret, world.now());
    },
  };
}

export type Control = ReturnType<typeof createControl>;
