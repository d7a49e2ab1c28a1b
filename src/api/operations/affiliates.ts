import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import { op, query } from './operation';

export const affiliatesOperations = {
  affiliatesGetRewards: op<[page: number, size: number]>(
    'GET',
    '/user/affiliates/rewards',
    query('page'),
    query('size'),
  ),
  affiliatesGetStats: op('GET', '/user/affiliates/stats'),
};

export const AffiliatesApiParamCreator = paramCreator(affiliatesOperations);
export const AffiliatesApiFp = functionalLayer(affiliatesOperations);
export const AffiliatesApiFactory = factory(affiliatesOperations);
export class AffiliatesApi extends apiClass(affiliatesOperations) {}
