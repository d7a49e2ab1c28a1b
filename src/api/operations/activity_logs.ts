import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import { op, optionalQuery, query } from './operation';

export const activityLogsOperations = {
  activityLogsGetList: op<
    [
      page: number,
      size: number,
      timezoneOffset: number,
      from?: string,
      to?: string,
      types?: string | string[],
    ]
  >(
    'GET',
    '/user/activity',
    query('page'),
    query('size'),
    query('timezoneOffset'),
    optionalQuery('from'),
    optionalQuery('to'),
    optionalQuery('types'),
  ),
};

export const ActivityLogsApiParamCreator = paramCreator(activityLogsOperations);
export const ActivityLogsApiFp = functionalLayer(activityLogsOperations);
export const ActivityLogsApiFactory = factory(activityLogsOperations);
export class ActivityLogsApi extends apiClass(activityLogsOperations) {}
