/*
 * Describes the read-only calls behind a user's portfolio: totals, performance, charts and trading
 * activity. Every entry is a GET whose arguments all travel in the query, and every one requires
 * both an account and a base fiat currency id. The four API exports are built from this table.
 */
import type { PortfolioInterval } from '../enums/funding';
import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import type { PortfolioInfo, PortfolioPerformancePoint, PortfolioWalletRow } from '../records/portfolio';
import { op, optionalQuery, query } from './operation';

/**
 * `accountId` and `baseFiatId` are both plain numbers, so the compiler cannot notice if they are
 * swapped. Their positions also vary: they are adjacent in portfolioGetInfo, but in
 * portfolioGetPerformance `productIds` and `interval` stand between them. `productIds` is a single
 * string, whereas portfolioGetMobileInfo takes one optional numeric `productId`. `startDate` is
 * declared as a string without a date format, so callers format it themselves.
 */
export const portfolioOperations = {
  portfolioGetAdvancedPerformance: op<[accountId: number, baseFiatId: number]>(
    'GET',
    '/user/portfolio/advanced-performance',
    query('accountId'),
    query('baseFiatId'),
  ),
  portfolioGetAdvancedPerformanceChart: op<
    [
      startDate: string,
      accountId: number,
      productIds: string,
      interval: PortfolioInterval,
      baseFiatId: number,
    ]
  >(
    'GET',
    '/user/portfolio/advanced-performance-chart',
    query('startDate'),
    query('accountId'),
    query('productIds'),
    query('interval'),
    query('baseFiatId'),
  ),
  portfolioGetInfo: op<[accountId: number, baseFiatId: number], PortfolioInfo>(
    'GET',
    '/user/portfolio/info',
    query('accountId'),
    query('baseFiatId'),
  ),
  portfolioGetLatestTradingActivity: op<[accountId: number, baseFiatId: number]>(
    'GET',
    '/user/portfolio/trading-activity-latest',
    query('accountId'),
    query('baseFiatId'),
  ),
  portfolioGetMobileInfo: op<
    [accountId: number, baseFiatId: number, productId?: number],
    PortfolioWalletRow[]
  >('GET', '/user/portfolio/mobile', query('accountId'), query('baseFiatId'), optionalQuery('productId')),
  portfolioGetPerformance: op<
    [accountId: number, productIds: string, interval: PortfolioInterval, baseFiatId: number],
    PortfolioPerformancePoint[]
  >(
    'GET',
    '/user/portfolio/performance',
    query('accountId'),
    query('productIds'),
    query('interval'),
    query('baseFiatId'),
  ),
  portfolioGetTradingActivity: op<
    [accountId: number, productIds: string, interval: PortfolioInterval, baseFiatId: number]
  >(
    'GET',
    '/user/portfolio/trading-activity',
    query('accountId'),
    query('productIds'),
    query('interval'),
    query('baseFiatId'),
  ),
};

export const PortfolioApiParamCreator = paramCreator(portfolioOperations);
export const PortfolioApiFp = functionalLayer(portfolioOperations);
export const PortfolioApiFactory = factory(portfolioOperations);
export class PortfolioApi extends apiClass(portfolioOperations) {}
