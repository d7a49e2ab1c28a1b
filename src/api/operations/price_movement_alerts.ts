/*
 * Describes how a user's price movement alerts are created, listed, changed and deleted, and
 * derives the four API exports from the table.
 */
import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import type { PriceMovementAlert, PriceMovementAlertRequest } from '../records/price_alerts';
import { op, optionalBody, path } from './operation';

/**
 * Create and update accept the same body type, and the update adds the alert's id, which goes into
 * the path. The body is optional to the compiler in both, so a call that forgets it still
 * type-checks.
 */
export const priceMovementAlertsOperations = {
  priceMovementAlertsCreate: op<[body?: PriceMovementAlertRequest]>(
    'POST',
    '/user/price-movement-alerts',
    optionalBody,
  ),
  priceMovementAlertsDelete: op<[id: string]>('DELETE', '/user/price-movement-alerts/{id}', path('id')),
  priceMovementAlertsGet: op<[], PriceMovementAlert[]>('GET', '/user/price-movement-alerts'),
  priceMovementAlertsUpdate: op<[id: string, body?: PriceMovementAlertRequest]>(
    'PATCH',
    '/user/price-movement-alerts/{id}',
    path('id'),
    optionalBody,
  ),
};

export const PriceMovementAlertsApiParamCreator = paramCreator(priceMovementAlertsOperations);
export const PriceMovementAlertsApiFp = functionalLayer(priceMovementAlertsOperations);
export const PriceMovementAlertsApiFactory = factory(priceMovementAlertsOperations);
export class PriceMovementAlertsApi extends apiClass(priceMovementAlertsOperations) {}
