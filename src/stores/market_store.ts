import {
  compareShallow,
  extendObservable,
  makeAutoObservable,
  observable,
  observableRef,
  observableShallow,
} from 'mobx';
import type { RecurringInstrumentConfig } from '@/api/records/recurring_purchases';
import type { MarketRow } from '@/services/market_row';
import { OmsService } from '@/services/oms_service';
import { putFavoritesFirst, TradingManager } from '@/services/trading_manager';
import type { AnyText } from '@/translations';
import { uniqueBy } from '@/utils/unique_by';

/** Market list, and the user's preferences for trading. */
export class MarketStore {
  /** Prices of the last week by instrument id. */
  chartData: ReadonlyMap<number, number[]> = new Map();
  /** Reason why the latest request for the market list failed, or an empty string. */
  problem: AnyText = '';
  defaultAssetQuickTrade = 'BTC';
  isAdvancedTradingOn = true;
  defaultTimeframe = '24H';
  defaultInterval = '30m';
  isCandleDefaultValue = true;
  /** Instruments that can be bought in recurring purchases. */
  instrumentsRecurring: RecurringInstrumentConfig[] = [];

  /** Rows by instrument id, including those of markets that are no longer listed. */
  private rows = new Map<number, MarketRow>();
  /** Rows of the listed markets, sorted by their traded value. */
  private rowsByVolume: MarketRow[] = [];

  constructor(private getFavorites: () => readonly number[]) {
    makeAutoObservable<this, 'rows' | 'rowsByVolume' | 'getFavorites'>(
      this,
      {
        chartData: observableRef,
        instrumentsRecurring: observableRef,
        rows: observableShallow,
        rowsByVolume: observableRef,
        getFavorites: false,
      },
      { autoBind: true },
    );
  }

  /**
   * Rows of the market list, with the user's favourites first. Each instrument keeps its object, so that a new price
   * renders one row instead of the whole list.
   */
  get marketsMobile(): MarketRow[] {
    return putFavoritesFirst(this.rowsByVolume);
  }

  setMarketsMobile(markets: readonly MarketRow[]) {
    const configured = markets.filter((market) => OmsService.isConfigured(market.instrumentId));
    const rows = uniqueBy(configured, (market) => market.instrumentId)
      .sort(TradingManager.sortByVolume)
      .map((market) => this.updateRow(market));
    if (!compareShallow(rows, this.rowsByVolume)) this.rowsByVolume = rows;
  }

  /** Updates the market's row. Keeps the prices of the last week if the new data has none. */
  private updateRow(market: MarketRow): MarketRow {
    // Each row calculates `isFavorite` itself, because the user's favourites can change at any time.
    const { isFavorite: _, ...data } = market;
    const row = this.rows.get(market.instrumentId);
    if (row) return Object.assign(row, data);
    const { getFavorites } = this;
    const fresh = observable.object<MarketRow>(data, undefined, { deep: false });
    extendObservable(fresh, {
      get isFavorite() {
        return getFavorites().includes(market.instrumentId);
      },
    });
    this.rows.set(market.instrumentId, fresh);
    return fresh;
  }

  getRow(instrumentId?: number): MarketRow | undefined {
    return this.marketsMobile.find((row) => row.instrumentId === instrumentId);
  }

  setChartData(value: ReadonlyMap<number, number[]>) {
    this.chartData = value;
  }
  setProblem(problem: AnyText) {
    this.problem = problem;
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
