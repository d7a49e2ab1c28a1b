/*
 * Manages recurring purchases and carries them out as market orders. Loading the subscriptions or
 * the tickets first makes the purchases that have come due, so the returned list already reflects
 * them. Each subscription remembers when it was last checked, and the schedule is searched from
 * that time on. An attempt to buy leaves a ticket, whether the engine filled the order or not.
 */
import type {
  RecurringInstrumentConfig,
  RecurringSubscriptionRecord,
  RecurringSubscriptionRequest,
  RecurringTicketGroup,
  RecurringTicketRecord,
} from '@/api/records/recurring_purchases';
import { BigNumber } from '@/utils/decimal';
import { roundQuantity } from '../engine/steps';
import { UNLISTED } from '../seed/instruments';
import type { RestArea, RestCall, World } from '../types';
import type { InstrumentConfig } from '../web_config';
import { getAccountId } from './caller';
import { Collection, createId } from './collection';
import { findLastDue } from './recurring_schedule';
import { refuse } from './refuse';

interface Subscription extends RecurringSubscriptionRecord {
  accountId: number;
  /**
   * Time in ms up to which the schedule has been dealt with. Only due times after it can lead to a
   * purchase.
   */
  checkedAt: number;
}

/**
 * Clients receive these limits with each instrument, and `validateSubscription` enforces the same
 * ones.
 */
const LIMITS = { minAmount: 10, maxAmount: 5000 };
export const subscriptions = new Collection<Subscription>('recurring purchases');
export const tickets = new Collection<RecurringTicketRecord & { accountId: number }>('recurring tickets');

/**
 * REST operations for recurring purchases. Due purchases are made when a client loads the list, because the exchange
 * has no timer for them.
 */
export const recurringPurchases: RestArea = {
  recurringPurchasesGetInstrumentConfigs: ({ world }): RecurringInstrumentConfig[] =>
    getAvailableIds(world).map((instrumentId) => ({ instrumentId, ...LIMITS })),

  recurringPurchasesGetSubscriptions: (call): RecurringSubscriptionRecord[] => {
    makeDuePurchases(call);
    const accountId = getAccountId(call);
    return subscriptions.list(call).filter((one) => one.accountId === accountId);
  },

  recurringPurchasesCreateSubscription: (call) => {
    subscriptions.add(call, {
      ...validateSubscription(call),
      active: true,
      accountId: getAccountId(call),
      checkedAt: call.world.now(),
    });
  },

  recurringPurchasesUpdateSubscription: (call) => {
    const entry = subscriptions.find(call);
    const changed = validateSubscription({ ...call, body: { ...entry, ...call.body } });
    // Restarting the check from now keeps a changed schedule from causing purchases for times
    // before the change.
    Object.assign(entry, changed, { checkedAt: call.world.now() });
  },

  recurringPurchasesActivateSubscription: (call) => {
    // The time during which the subscription was inactive is skipped. Without the new `checkedAt`,
    // a date missed in that period would be bought right after activation.
    Object.assign(subscriptions.find(call), { active: true, checkedAt: call.world.now() });
  },

  recurringPurchasesDeactivateSubscription: (call) => {
    subscriptions.find(call).active = false;
  },

  recurringPurchasesDeleteSubscription: (call) => subscriptions.remove(call),

  recurringPurchasesGetTickets: (call): RecurringTicketGroup[] => {
    makeDuePurchases(call);
    // Pages count from 0, and a missing page is read as 0. A missing or zero size becomes 100.
    const [page, size] = [Number(call.query.get('page')), Number(call.query.get('size')) || 100];
    const accountId = getAccountId(call);
    const rows = tickets.list(call).filter((one) => one.accountId === accountId);
    const days = new Map<string, RecurringTicketRecord[]>();
    // The newest tickets come first. `filter` has made a new array, so `reverse` doesn't disturb
    // the stored order. Pages are cut before grouping, so one day's tickets can be spread over two
    // pages.
    for (const ticket of rows.reverse().slice(page * size, (page + 1) * size)) {
      // Days are UTC days, taken from the date part of the ISO time.
      const day = `${ticket.createdAt.slice(0, 10)}T00:00:00.000Z`;
      days.set(day, [...(days.get(day) ?? []), ticket]);
    }
    // A map keeps the order of insertion, so the groups also run from the newest day to the
    // oldest.
    return [...days];
  },
};

/** Assets that can't be bought with a recurring purchase. */
const UNAVAILABLE = ['USD', 'XLM', 'HBAR'];
/**
 * The unlisted instrument is accepted whatever its other settings are. Others must trade against
 * CAD, be visible and not be excluded above.
 */
const isAvailable = ({ symbol, product2Symbol, product1Symbol, visible }: InstrumentConfig) =>
  symbol === UNLISTED.replace('/', '') ||
  (product2Symbol === 'CAD' && !UNAVAILABLE.includes(product1Symbol) && visible !== false);

const getAvailableIds = ({ markets }: World) =>
  markets.filter(isAvailable).map(({ instrumentId }) => instrumentId);

function validateSubscription({ body, world }: RestCall): RecurringSubscriptionRequest {
  const { name, amount, interval, items = [] }: RecurringSubscriptionRequest = body;
  const { minAmount, maxAmount } = LIMITS;
  // The negated form also refuses a missing amount, because comparisons with undefined are false.
  // Both limits are themselves allowed.
  if (!(amount >= minAmount && amount <= maxAmount))
    refuse(`From ${minAmount} to ${maxAmount} CAD.`, 'RP001');
  // The time is in minutes after midnight UTC, as `findLastDue` reads it, so 0 is a valid choice.
  if (!interval?.type || !(interval.time >= 0)) refuse('When shall it be bought?', 'RP002');
  const open = getAvailableIds(world);
  if (!items.length || items.some(({ instrumentId }) => !open.includes(instrumentId)))
    refuse('This asset can not be bought regularly.', 'RP003');
  return { name, amount, interval, items };
}

function makeDuePurchases(call: RestCall) {
  const now = call.world.now();
  for (const one of subscriptions.list(call)) {
    // Only the latest due time is found, so several missed dates lead to one purchase. A daily
    // subscription that nobody loaded for three days buys once.
    const due = one.active && findLastDue(one.interval, one.checkedAt, now);
    if (!due) continue;
    // The time is moved on whatever the orders bring, so a rejected purchase isn't tried again
    // until the next due date.
    one.checkedAt = now;
    // Each item gets its percentage of the amount: with 200 CAD and 25 percent, 50 CAD are spent
    // on it.
    for (const item of one.items) buy(call, one, item.instrumentId, (one.amount * item.percent) / 100);
  }
}

function buy(call: RestCall, { accountId }: Subscription, instrumentId: number, amount: number) {
  const { world } = call;
  const book = world.engine.book(instrumentId);
  const offer = book?.levels('Sell')[0]?.price;
  // The order is sent even without an offer, then with a quantity of zero, so that the ticket can
  // take its error from the engine's answer.
  const order = world.engine.send({
    accountId,
    instrumentId,
    side: 'Buy',
    type: 'Market',
    timeInForce: 'GTC',
    quantity:
      book && offer ? roundQuantity(new BigNumber(amount).div(offer), book.instrument) : new BigNumber(0),
  });
  // What is no longer open has been bought. A partly filled order therefore counts as accepted,
  // with the smaller quantity on its ticket.
  const bought = order.quantity.minus(order.open);
  const time = new Date(world.now()).toISOString();
  tickets.list(call).push({
    _id: createId(world),
    accountId,
    instrumentId,
    status: bought.isZero() ? 'REJECTED' : 'ACCEPTED',
    errorCode: bought.isZero() ? toErrorCode(order.rejectReason) : undefined,
    amount,
    price: bought.isZero() ? 0 : order.value.div(bought).dp(8).toNumber(),
    quantity: bought.toNumber(),
    purchasedAt: bought.isZero() ? undefined : time,
    createdAt: time,
    updatedAt: time,
  });
}

/**
 * Reasons without a counterpart among the ticket's codes, and a missing reason, become
 * `Unknown_Error`.
 */
function toErrorCode(reason?: string): RecurringTicketRecord['errorCode'] {
  if (reason === 'Not_Enough_Funds') return 'Not_Enough_Funds';
  if (reason === 'Less_Than_Minimum_Quantity') return 'Less_Than_Minimum_Quantity';
  return reason === 'No_Market' ? 'SystemCanceled_NoMoreMarket' : 'Unknown_Error';
}
