/*
 * Follows the public trades of one market while it is mounted, and draws them from the store as
 * rows below a line of column titles. `followTrades` runs in an effect, and the observer
 * re-renders when the store's trades change. `RowList` then decides between a plain page and a
 * list that scrolls by itself.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { followTrades } from '@/actions/market_data/recent_trades';
import { RecentItem } from '@/components/list_items/recent_item';
import { BaseText } from '@/components/text/base_text';
import { INK_ON_DARK, TEXT } from '@/config/theme';
import type { InstrumentConfig } from '@/config/web_config';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { RowList } from './row_list';

/**
 * Maximum number of trades in a list that doesn't scroll by itself. Such a list is part of a scrolling page and renders
 * all its rows at once.
 */
const PAGE_TRADES = 50;

type Props = { instrument: InstrumentConfig; simpleView?: boolean };

/** Live list of a market's latest public trades. */
export const Recent = observer(function Recent({ instrument, simpleView }: Props) {
  const appStore = useStores();
  const { instrumentId, priceIncrement, quantityIncrement, product1Symbol, product2Symbol } = instrument;
  // React calls the returned function on unmount and before the effect runs for another
  // instrument, so the old market is released before the new one is followed.
  useEffect(() => followTrades(appStore, instrumentId), [appStore, instrumentId]);

  const { trades } = appStore.tradingStore;
  // The order must match `COLUMNS`, because titles and widths are paired by index. The titles also
  // serve as React keys, so they must differ from each other.
  const titles = [
    i18n.t('advanced_trading:recent.price', { field: product2Symbol }),
    i18n.t('advanced_trading:recent.qty', { field: product1Symbol }),
    i18n.t('advanced_trading:recent.time'),
  ];
  // With 120 trades, a page gets the first 50 and a sheet gets all 120. As there is no
  // `emptyText`, an empty list shows just the titles.
  return (
    <RowList
      simpleView={simpleView}
      rows={simpleView ? trades.slice(0, PAGE_TRADES) : trades}
      keyOf={(trade) => trade.TradeId}
      draw={(trade) => (
        <View style={styles.row}>
          <RecentItem {...trade} priceIncrement={priceIncrement} quantityIncrement={quantityIncrement} />
        </View>
      )}
      header={
        <View style={styles.titles}>
          {titles.map((title, index) => (
            <BaseText key={title} style={[styles.title, COLUMNS[index]]}>
              {title.toUpperCase()}
            </BaseText>
          ))}
        </View>
      }
    />
  );
});

/**
 * The three widths add up to 100%, so widening one column means narrowing another.
 */
const styles = StyleSheet.create({
  titles: { flexDirection: 'row', marginBottom: scaleHeight(6), marginHorizontal: scaleWidth(10) },
  row: { marginBottom: scaleHeight(4), marginHorizontal: scaleWidth(10) },
  title: { ...TEXT.caption, color: INK_ON_DARK.quiet },
  price: { width: '29%', paddingLeft: scaleWidth(10) },
  quantity: { width: '22%' },
  time: { width: '49%', paddingRight: scaleWidth(8), textAlign: 'right' },
});
/** Styles of the column titles. Their widths match the columns of `RecentItem`. */
const COLUMNS = [styles.price, styles.quantity, styles.time];
