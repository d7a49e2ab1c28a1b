import type { StatementType } from '../enums/back_office';
import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import { op, optionalBody, optionalQuery, query } from './operation';

export const statementsOperations = {
  generateAnnuallyStatement: op<[body?: object]>('POST', '/user/statements/generate/annually', optionalBody),
  generateMonthlyStatement: op<[body?: object]>('POST', '/user/statements/generate/monthly', optionalBody),
  generateQuarterlyStatement: op<[body?: object]>(
    'POST',
    '/user/statements/generate/quarterly',
    optionalBody,
  ),
  getStatementDailyConfirmation: op<[date: Date | string, accountId: number]>(
    'GET',
    '/user/statements/daily-confirmation',
    query('date', 'date'),
    query('accountId'),
  ),
  getStatementDailyConfirmationTradingDays: op<[accountId: number]>(
    'GET',
    '/user/statements/daily-confirmation/days',
    query('accountId'),
  ),
  getStatementFile: op<[id: string, accountId: number]>(
    'GET',
    '/user/statements/file',
    query('id'),
    query('accountId'),
  ),
  getStatementList: op<
    [
      page: number,
      size: number,
      accountId: number,
      statementType?: StatementType,
      startDate?: Date | string,
      endDate?: Date | string,
    ]
  >(
    'GET',
    '/user/statements/list',
    query('page'),
    query('size'),
    { ...query('accountId'), last: true },
    optionalQuery('statementType'),
    optionalQuery('startDate', 'date-time'),
    optionalQuery('endDate', 'date-time'),
  ),
  getStatementUpdates: op<[ids: string | string[], accountId: number]>(
    'GET',
    '/user/statements/updates',
    query('ids'),
    query('accountId'),
  ),
};

export const StatementsApiParamCreator = paramCreator(statementsOperations);
export const StatementsApiFp = functionalLayer(statementsOperations);
export const StatementsApiFactory = factory(statementsOperations);
export class StatementsApi extends apiClass(statementsOperations) {}
