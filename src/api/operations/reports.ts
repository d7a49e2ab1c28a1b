/*
 * Describes the calls for one-off report records, cyclic reports and report files, and derives the
 * four API exports from the table. Records and cyclic reports each keep one path for creating,
 * listing and deleting, told apart by the method.
 */
import type { ReportFormat, ReportType } from '../enums/back_office';
import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import { body, op, optionalQuery, query } from './operation';

/**
 * No path here has a placeholder, so even the id of a report to delete or a file to fetch is a
 * `query` descriptor; changing it to `path` would leave it with no place in the template.
 * reportsGetUpdates accepts one id or an array of them under the single key `ids`.
 */
export const reportsOperations = {
  reportsCreateCyclicReport: op<[accountId: number, createCyclicReportRequest: object]>(
    'POST',
    '/user/reports/cyclic',
    query('accountId'),
    body('createCyclicReportRequest'),
  ),
  reportsCreateRecord: op<[accountId: number, createReportRecordRequest: object]>(
    'POST',
    '/user/reports/records',
    query('accountId'),
    body('createReportRecordRequest'),
  ),
  reportsDeleteCyclicReport: op<[id: string]>('DELETE', '/user/reports/cyclic', query('id')),
  reportsDeleteRecord: op<[id: string]>('DELETE', '/user/reports/records', query('id')),
  reportsGetCyclicReports: op<[accountId: number]>('GET', '/user/reports/cyclic', query('accountId')),
  reportsGetFile: op<[id: string]>('GET', '/user/reports/files', query('id')),
  reportsGetRecords: op<
    [
      page: number,
      size: number,
      accountId: number,
      format?: ReportFormat,
      type?: ReportType,
      from?: Date | string,
      to?: Date | string,
      productOrInstrumentId?: number,
    ]
  >(
    'GET',
    '/user/reports/records',
    query('page'),
    query('size'),
    query('accountId'),
    optionalQuery('format'),
    optionalQuery('type'),
    optionalQuery('from', 'date-time'),
    optionalQuery('to', 'date-time'),
    optionalQuery('productOrInstrumentId'),
  ),
  reportsGetUpdates: op<[ids: string | string[], accountId: number]>(
    'GET',
    '/user/reports/records/updates',
    query('ids'),
    query('accountId'),
  ),
};

export const ReportsApiParamCreator = paramCreator(reportsOperations);
export const ReportsApiFp = functionalLayer(reportsOperations);
export const ReportsApiFactory = factory(reportsOperations);
export class ReportsApi extends apiClass(reportsOperations) {}
