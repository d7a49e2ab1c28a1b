/*
 * Stores price alerts in a collection and checks them against the configured markets. Creating and
 * updating share one validation, which also limits what a request can write.
 */
import type { PriceMovementAlert, PriceMovementAlertRequest } from '@/api/records/price_alerts';
import type { RestArea, RestCall } from '../types';
import { Collection } from './collection';
import { refuse } from './refuse';

export const alerts = new Collection<PriceMovementAlert>('price alerts');

/** REST operations for price alerts. The local exchange stores alerts, but never notifies the user. */
export const priceAlerts: RestArea = {
  priceMovementAlertsGet: (call) => alerts.list(call),
  priceMovementAlertsCreate: (call) => {
    alerts.add(call, {
      ...validateAlert(call),
      status: 'WORKING',
      createdAt: new Date(call.world.now()).toISOString(),
    });
  },
  priceMovementAlertsUpdate: (call) => {
    const entry = alerts.find(call);
    // The stored entry fills in the fields that the request omits, so a partial update passes the
    // same checks as a new alert. A refusal throws before anything is assigned and leaves the
    // entry unchanged.
    Object.assign(entry, validateAlert({ ...call, body: { ...entry, ...call.body } }));
  },
  priceMovementAlertsDelete: (call) => alerts.remove(call),
};

function validateAlert({ body, world }: RestCall) {
  const { instrumentSymbol, condition, emailNotification, smsNotification, type }: PriceMovementAlertRequest =
    body;
  if (!world.config.instruments.some(({ symbol }) => symbol === instrumentSymbol))
    refuse('There is no such market.', 'U001');
  if (typeof condition?.value !== 'number') refuse('At which value?', 'U002');
  // Copying just these fields keeps a request from setting others, such as `status` or
  // `createdAt`.
  return { instrumentSymbol, condition, emailNotification, smsNotification, type };
}
