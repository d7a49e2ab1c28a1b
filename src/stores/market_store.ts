import { compareShallow, makeAutoObservable, observable, observableRef } from 'mobx';
import type { RecurringInstrumentConfig } from '@/api/records/recurring_purchases';
import type { MarketRow } from '@/services/market_row';
import { OmsService } from '@/services/oms_service';
import { uniqueBy } from '@/utils/unique_by';

/** The market list, and how a person likes to trade. */
export class MarketStore {
  /** The week's price points by instrument. */
  chartData: ReadonlyMap<number, number[]> = new Map();
  /** Each instrument keeps its record, so that a moving price draws one row and not the list. */
  marketsMobile: MarketRow[] = [];
  defaultAssetQuickTrade = 'BTC';
  isAdvancedTradingOn = true;
  defaultTimeframe = '24H';
  defaultInterval = '30m';
  isCandleDefaultValue = true;
  /** Open to recurring purchases, as the back end lists them. */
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
    const list = uniqueBy(configured, (market) => market.instrumentId).map((market) => this.updated(market));
    if (!compareShallow(list, this.marketsMobile)) this.marketsMobile = list;
  }

  private updated(market: MarketRow): MarketRow {
    const whole = { isFavorite: undefined, weeklyChartData: undefined, ...market };
    const row = this.rows.get(market.instrumentId);
    if (row) return Object.assign(row, whole);
    const fresh = observable.object<MarketRow>(whole, undefined, { deep: false });
    this.rows.set(market.instrumentId, fresh);
    return fresh;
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
