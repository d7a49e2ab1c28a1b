import type { SupportCenterTicketStatus } from '../enums/back_office';
import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import { op, optionalBody, optionalQuery, path, query } from './operation';

export const supportCenterOperations = {
  supportCenterAddComment: op<[id: string, body?: object]>(
    'POST',
    '/user/support/tickets/{id}/comments',
    path('id'),
    optionalBody,
  ),
  supportCenterCloseTicket: op<[id: string]>('POST', '/user/support/tickets/{id}/close', path('id')),
  supportCenterCreateTicket: op<[body?: object]>('POST', '/user/support/tickets', optionalBody),
  supportCenterGetComments: op<[id: string]>('GET', '/user/support/tickets/{id}/comments', path('id')),
  supportCenterGetGetMoreTickets: op<[path?: string]>(
    'GET',
    '/user/support/tickets/more',
    optionalQuery('path'),
  ),
  supportCenterGetMoreComments: op<[path?: string]>(
    'GET',
    '/user/support/tickets/comments/more',
    optionalQuery('path'),
  ),
  supportCenterGetSuggestedArticles: op<[enquiry: string]>('GET', '/user/support/articles', query('enquiry')),
  supportCenterGetTicketFormFields: op('GET', '/user/support/tickets/fields'),
  supportCenterGetTickets: op<
    [
      size?: number,
      timezoneOffset?: number,
      status?: SupportCenterTicketStatus,
      to?: Date | string,
      from?: Date | string,
    ]
  >(
    'GET',
    '/user/support/tickets',
    optionalQuery('size'),
    optionalQuery('timezoneOffset'),
    optionalQuery('status'),
    optionalQuery('to', 'date'),
    optionalQuery('from', 'date'),
  ),
  supportCenterGetWidgetToken: op('POST', '/user/support/widget-token'),
  supportCenterReopenTicket: op<[id: string]>('POST', '/user/support/tickets/{id}/open', path('id')),
};

export const SupportCenterApiParamCreator = paramCreator(supportCenterOperations);
export const SupportCenterApiFp = functionalLayer(supportCenterOperations);
export const SupportCenterApiFactory = factory(supportCenterOperations);
export class SupportCenterApi extends apiClass(supportCenterOperations) {}
