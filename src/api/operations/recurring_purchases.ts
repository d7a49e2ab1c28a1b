/*
 * Describes the calls for recurring purchases: the instruments on offer, the subscriptions and the
 * tickets. Creating or listing subscriptions and listing tickets need an `accountId` in the query,
 * whereas calls on an existing subscription name it by the id in the path alone. The four API
 * exports are derived from the table.
 */
import type { RecurringPurchasesTicketStatus } from '../enums/recurring_purchases';
import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import type {
  RecurringInstrumentConfig,
  RecurringSubscriptionRecord,
  RecurringSubscriptionRequest,
  RecurringTicketGroup,
} from '../records/recurring_purchases';
import { body, op, optionalQuery, path, query } from './operation';

/**
 * In recurringPurchasesGetTickets the required arguments must come first, because a tuple cannot
 * have a required element after an optional one. A caller who wants `from` but no `status` passes
 * `undefined` in the fifth place. `from` and `to` accept a `Date` or a string, and the 'date-time'
 * format makes a `Date` go out with its time; 'date' would drop it and blur the range to whole
 * days. Activation and deactivation are separate paths, not a flag in the update body.
 */
export const recurringPurchasesOperations = {
  recurringPurchasesActivateSubscription: op<[id: string]>(
    'POST',
    '/user/recurring-purchases/subscriptions/{id}/activate',
    path('id'),
  ),
  recurringPurchasesCreateSubscription: op<
    [accountId: number, createRecurringPurchasesSubscriptionRequest: RecurringSubscriptionRequest]
  >(
    'POST',
    '/user/recurring-purchases/subscriptions',
    query('accountId'),
    body('createRecurringPurchasesSubscriptionRequest'),
  ),
  recurringPurchasesDeactivateSubscription: op<[id: string]>(
    'POST',
    '/user/recurring-purchases/subscriptions/{id}/deactivate',
    path('id'),
  ),
  recurringPurchasesDeleteSubscription: op<[id: string]>(
    'DELETE',
    '/user/recurring-purchases/subscriptions/{id}',
    path('id'),
  ),
  recurringPurchasesGetInstrumentConfigs: op<[], RecurringInstrumentConfig[]>(
    'GET',
    '/user/recurring-purchases/instruments',
  ),
  recurringPurchasesGetSubscriptions: op<[accountId: number], RecurringSubscriptionRecord[]>(
    'GET',
    '/user/recurring-purchases/subscriptions',
    query('accountId'),
  ),
  recurringPurchasesGetTickets: op<
    [
      page: number,
      size: number,
      accountId: number,
      timezoneOffset: number,
      status?: RecurringPurchasesTicketStatus,
      from?: Date | string,
      to?: Date | string,
      productId?: number,
    ],
    RecurringTicketGroup[]
  >(
    'GET',
    '/user/recurring-purchases/tickets',
    query('page'),
    query('size'),
    query('accountId'),
    query('timezoneOffset'),
    optionalQuery('status'),
    optionalQuery('from', 'date-time'),
    optionalQuery('to', 'date-time'),
    optionalQuery('productId'),
  ),
  recurringPurchasesUpdateSubscription: op<
    [id: string, updateRecurringPurchasesSubscriptionRequest: RecurringSubscriptionRequest]
  >(
    'PATCH',
    '/user/recurring-purchases/subscriptions/{id}',
    path('id'),
    body('updateRecurringPurchasesSubscriptionRequest'),
  ),
};

export const RecurringPurchasesApiParamCreator = paramCreator(recurringPurchasesOperations);
export const RecurringPurchasesApiFp = functionalLayer(recurringPurchasesOperations);
export const RecurringPurchasesApiFactory = factory(recurringPurchasesOperations);
export class RecurringPurchasesApi extends apiClass(recurringPurchasesOperations) {}
