import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import type { MobileMarket } from '../records/public';
import { op, path } from './operation';

export const marketsOperations = {
  marketsGetMarkets: op<[symbol: string]>('GET', '/markets/{symbol}', path('symbol')),
  marketsGetMarketsForMobileApp: op<[], MobileMarket[]>('GET', '/markets/mobile'),
};

export const MarketsApiParamCreator = paramCreator(marketsOperations);
export const MarketsApiFp = functionalLayer(marketsOperations);
export const MarketsApiFactory = factory(marketsOperations);
export class MarketsApi extends apiClass(marketsOperations) {}
