import { marketNamed } from '../lookup';
import { worth } from '../prices';
import { type Fault, Switches } from '../switches';
import { currentCode } from '../two_factor';
import type { World } from '../types';
import { ordersControl } from './orders';
import { peopleControl } from './people';
import { stakingControl } from './staking';
import { walletsControl } from './wallets';

/**
 * What a test or a developer can do to the exchange. In the same process these are functions; from outside,
 * POST "/control/" and the name, with the arguments as a JSON list: /control/refuse ["SendOrder", "No funds"].
 */
export function createControl(world: World) {
  const { switches } = world;
  const fault = (name: string, kind: Fault['kind'], more: Partial<Fault> = {}) => {
    switches.faults.set(name, { kind, message: 'Refused', status: 400, milliseconds: 0, ...more });
  };

  return {
    ...ordersControl(world),
    ...walletsControl(world),
    ...peopleControl(world),
    ...stakingControl(world),

    /** Refuses a REST operation or an engine method from now on. */
    refuse(name: string, message = 'Refused', more: { errorCode?: string; status?: number } = {}) {
      fault(name, 'refuse', { message, ...more });
    },
    /** Carries it out at once and answers late. */
    delay(name: string, milliseconds: number) {
      fault(name, 'delay', { milliseconds });
    },
    /** Carries it out and never answers. */
    silence(name: string) {
      fault(name, 'silence');
    },
    /** Answers come late and overtake each other, events stand ahead of them, and each event comes twice. */
    disorder(isOn = true) {
      switches.isDisorderly = isOn;
    },
    /** Back to normal: one operation, or all the switches. */
    restore(name?: string) {
      if (name) switches.faults.delete(name);
      else {
        Object.assign(switches, new Switches());
        this.deafenSockets(false);
      }
    },

    dropSockets() {
      for (const session of world.sessions) session.drop();
    },
    /** The sockets of this moment stay open and carry nothing, as after a phone's sleep; new ones work. */
    deafenSockets(areDeaf = true) {
      for (const session of world.sessions) session.deafen(areDeaf);
    },
    /** From now on a new socket is neither opened nor refused. */
    ignoreHandshakes(areIgnored = true) {
      switches.ignoresHandshakes = areIgnored;
    },
    /** Nothing answers any more, these calls excepted. */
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
    fullPool(symbol: string, isFull = true) {
      if (isFull) switches.fullPools.add(symbol);
      else switches.fullPools.delete(symbol);
    },

    /** Stops the market maker: from now on books and prices change only through orders. */
    freeze(isFrozen = true) {
      world.prices.freeze(isFrozen);
    },
    /** Brings a market to a price, frozen or not: publish("BTC/CAD", 100000). */
    publish(pair: string, price: number) {
      const market = marketNamed(world, pair);
      const quoteValue = worth(world, market.product2Symbol, 'CAD').toNumber();
      world.prices.publish(market.product1Symbol, price * quoteValue);
      for (const one of world.markets)
        if ([one.product1Symbol, one.product2Symbol].includes(market.product1Symbol))
          world.marketMaker.settle(one);
    },

    /** What was mailed, the newest first; to one address or to all. */
    mails(to?: string) {
      return world.mails.filter((mail) => !to || mail.to === to).reverse();
    },
    /** The two-factor code that the user's authenticator shows now. */
    code(userName: string): string {
      const user = world.users.find((one) => one.userName === userName);
      if (!user) throw new Error(`No user ${userName}`);
      return currentCode(user.twoFactorSecret, world.now());
    },
  };
}

export type Control = ReturnType<typeof createControl>;
