import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import { op, optionalBody, path } from './operation';

export const taxReportingOperations = {
  authenticateTaxReportingSSO: op<[body?: object]>('POST', '/user/tax-reporting/sso', optionalBody),
  deleteTaxReportingApiKey: op<[taxReportingApiKeyId: string]>(
    'DELETE',
    '/user/tax-reporting/api-keys/{taxReportingApiKeyId}',
    path('taxReportingApiKeyId'),
  ),
  getTaxReportingApiKeysByUserId: op('GET', '/user/tax-reporting/api-keys'),
};

export const TaxReportingApiParamCreator = paramCreator(taxReportingOperations);
export const TaxReportingApiFp = functionalLayer(taxReportingOperations);
export const TaxReportingApiFactory = factory(taxReportingOperations);
export class TaxReportingApi extends apiClass(taxReportingOperations) {}
