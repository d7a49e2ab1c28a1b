import type { TransferFundsType } from '../enums/unused';
import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import type { ActiveGiftEvent, SendTransferFundsRequest } from '../records/transfers';
import { body, op, optionalQuery, path, query } from './operation';

export const transferFundsOperations = {
  transferFundsCancel: op<[id: string]>('POST', '/user/transfers/{id}/cancel', path('id')),
  transferFundsGetActiveGiftEvents: op<[], ActiveGiftEvent[]>('GET', '/user/transfers/gift-events'),
  transferFundsGetLimits: op<[accountId: number]>('GET', '/user/transfers/limits', query('accountId')),
  transferFundsGetList: op<
    [
      page: number,
      size: number,
      accountId: number,
      type: TransferFundsType,
      timezoneOffset?: number,
      currency?: string,
      from?: Date | string,
      to?: Date | string,
    ]
  >(
    'GET',
    '/user/transfers',
    query('page'),
    query('size'),
    query('accountId'),
    query('type'),
    optionalQuery('timezoneOffset'),
    optionalQuery('currency'),
    optionalQuery('from', 'date-time'),
    optionalQuery('to', 'date-time'),
  ),
  transferFundsSend: op<[accountId: number, sendTransferFundsRequest: SendTransferFundsRequest]>(
    'POST',
    '/user/transfers/send',
    query('accountId'),
    body('sendTransferFundsRequest'),
  ),
};

export const TransferFundsApiParamCreator = paramCreator(transferFundsOperations);
export const TransferFundsApiFp = functionalLayer(transferFundsOperations);
export const TransferFundsApiFactory = factory(transferFundsOperations);
export class TransferFundsApi extends apiClass(transferFundsOperations) {}
