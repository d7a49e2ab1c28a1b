import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import { op, optionalBody } from './operation';

export const analyticsEventTrackerOperations = {
  trackEvent: op<[body?: object]>('POST', '/user/analytics/track-event', optionalBody),
};

export const AnalyticsEventTrackerApiParamCreator = paramCreator(analyticsEventTrackerOperations);
export const AnalyticsEventTrackerApiFp = functionalLayer(analyticsEventTrackerOperations);
export const AnalyticsEventTrackerApiFactory = factory(analyticsEventTrackerOperations);
export class AnalyticsEventTrackerApi extends apiClass(analyticsEventTrackerOperations) {}
