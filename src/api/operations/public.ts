import type { AnnouncementPlatformType } from '../enums/back_office';
import type { ProductVersionType } from '../enums/funding';
import type { OrderBookLevel } from '../enums/unused';
import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import type { ReleaseData } from '../records/public';
import { op, optionalBody, optionalQuery, path, query } from './operation';

export const publicOperations = {
  publicAddToCountrySubscriberList: op<[body?: object]>(
    'POST',
    '/add-to-country-subscriber-list',
    optionalBody,
  ),
  publicCheckIfCryptoAddressBlocked: op<[address: string], { blocked: boolean }>(
    'GET',
    '/address-blocked/{address}',
    path('address'),
  ),
  publicCheckIfUnderMaintenance: op('GET', '/under-maintenanace'),
  publicGetActiveAnnouncements: op<[platform?: AnnouncementPlatformType]>(
    'GET',
    '/announcements',
    optionalQuery('platform'),
  ),
  publicGetDate: op('GET', '/date'),
  publicGetEnabledInstruments: op('GET', '/instruments'),
  publicGetEnabledProducts: op('GET', '/products'),
  publicGetExchangeRates: op<[symbol1: string, symbol2: string], { rate: number }>(
    'GET',
    '/exchange-rates/{symbol1}/{symbol2}',
    path('symbol1'),
    path('symbol2'),
  ),
  publicGetFiatExchangeRates: op<[symbol: string], Record<string, number>>(
    'GET',
    '/fiat-exchange-rates/{symbol}',
    path('symbol'),
  ),
  publicGetOrderBook: op<[pair: string, depth: number, level: OrderBookLevel]>(
    'GET',
    '/orderbook/{pair}',
    path('pair'),
    query('depth'),
    query('level'),
  ),
  publicGetProductVersion: op<[productType: ProductVersionType, version: string], ReleaseData>(
    'GET',
    '/product-version/{productType}/{version}',
    path('productType'),
    path('version'),
  ),
  publicGetRecentTrades: op<[pair: string]>('GET', '/trades/{pair}', path('pair')),
  publicGetStakingMarketingData: op<[symbol: string]>('GET', '/staking-marketing/{symbol}', path('symbol')),
  publicGetTicker: op('GET', '/ticker'),
  publicGetTickerBTC: op('GET', '/ticker-btc'),
  publicGetWebConfig: op<[hash?: string], object>('GET', '/web-config', optionalQuery('hash')),
  publicOnAffiliateClick: op<[body?: object]>('POST', '/affiliate-click', optionalBody),
  publicSendOTCRequest: op<[body?: object]>('POST', '/otc', optionalBody),
  publicSendOTCRequest2: op<[body?: object]>('POST', '/otc2', optionalBody),
  publicSubscribeToNews: op<[body?: object]>('POST', '/subscribe-to-news', optionalBody),
};

export const PublicApiParamCreator = paramCreator(publicOperations);
export const PublicApiFp = functionalLayer(publicOperations);
export const PublicApiFactory = factory(publicOperations);
export class PublicApi extends apiClass(publicOperations) {}
