import { compareShallow, makeAutoObservable, observable, observableRef } from 'mobx';
import type { RecurringInstrumentConfig } from '@/api/records/recurring_purchases';
import type { MarketRow } from '@/services/market_row';
import { OmsService } from '@/services/oms_service';
import type { AnyText } from '@/translations';
import { uniqueBy } from '@/utils/unique_by';

/** Market list, and the user's preferences for trading. */
export class MarketStore {
  /** Prices of the last week by instrument id. */
  chartData: ReadonlyMap<number, number[]> = new Map();
  /**
   * Rows of the market list. Each instrument keeps its object, so that a new price renders one row instead of the whole
   * list.
   */
  marketsMobile: MarketRow[] = [];
  /** Reason why the latest request for the market list failed, or an empty string. */
  problem: AnyText = '';
  defaultAssetQuickTrade = 'BTC';
  isAdvancedTradingOn = true;
  defaultTimeframe = '24H';
  defaultInterval = '30m';
  isCandleDefaultValue = true;
  /** Instruments that can be bought in recurring purchases. */
  instrumentsRecurring: RecurringInstrumentConfig[] = [];

  private rows = new Map<number, MarketRow>();

  constructor() {
    makeAutoObservable<this, 'rows'>(
      this,
      {
        chartData: observableRef,
        marketsMobile: observableRef,
        instrumentsRecurring: observableRef,
        rows: false,
      },
      { autoBind: true },
    );
  }

  setMarketsMobile(markets: MarketRow[]) {
    const configured = markets.filter((market) => OmsService.isConfigured(market.instrumentId));
    const list = uniqueBy(configured, (market) => market.instrumentId).map((market) =>
      this.updateRow(market),
    );
    if (!compareShallow(list, this.marketsMobile)) this.marketsMobile = list;
  }

  private updateRow(market: MarketRow): MarketRow {
    const whole = { isFavorite: undefined, weeklyChartData: undefined, ...market };
    const row = this.rows.get(market.instrumentId);
    if (row) return Object.assign(row, whole);
    const fresh = observable.object<MarketRow>(whole, undefined, { deep: false });
    this.rows.set(market.instrumentId, fresh);
    return fresh;
  }

  setProblem(problem: AnyText) {
    this.problem = problem;
  }
  setChartData(value: ReadonlyMap<number, number[]>) {
    this.chartData = value;
  }
  setDefaultAssetQuickTrade(value: string) {
    this.defaultAssetQuickTrade = value;
  }
  setDefaultTimeframeTrade(value: string) {
    this.defaultTimeframe = value;
  }
  setDefaultIntervalTrade(value: string) {
    this.defaultInterval = value;
  }
  setIsCandleDefaultValue(value: boolean) {
    this.isCandleDefaultValue = value;
  }
  setIsAdvancedTradingOn(value: boolean) {
    this.isAdvancedTradingOn = value;
  }
  setInstrumentsRecurring(value: RecurringInstrumentConfig[]) {
    this.instrumentsRecurring = value;
  }
}
