import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import type { ConvertAssetsRequest, PriceReservation } from '../records/converter';
import { op, optionalBody, query } from './operation';

export const assetConverterOperations = {
  convertAssets: op<[accountId: number, body?: ConvertAssetsRequest]>(
    'POST',
    '/user/asset-converter/convert',
    query('accountId'),
    optionalBody,
  ),
  reservePrice: op<[accountId: number, body?: { configId: string }], PriceReservation>(
    'POST',
    '/user/asset-converter/reserve-price',
    query('accountId'),
    optionalBody,
  ),
};

export const AssetConverterApiParamCreator = paramCreator(assetConverterOperations);
export const AssetConverterApiFp = functionalLayer(assetConverterOperations);
export const AssetConverterApiFactory = factory(assetConverterOperations);
export class AssetConverterApi extends apiClass(assetConverterOperations) {}
