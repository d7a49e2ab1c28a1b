import { observer } from 'mobx-react-lite';
import { type ReactElement, type Ref, useEffect } from 'react';
import { type FlatList, type NativeScrollEvent, StyleSheet } from 'react-native';
import { INK_ON_DARK, TEXT } from '@/config/theme';
import { retryDelay, startRetryTimer } from '@/platform/retry_timer';
import { scaleHeight } from '@/platform/scale';
import type { TextKey } from '@/translations';
import { LoadingNotice } from '../loading_notice/loading_notice';
import { SheetList } from '../snap_sheet/sheet_list';
import { BaseText } from '../text/base_text';
import type { PagedList } from './paged_list';

type Props<Row> = {
  list: PagedList<Row>;
  /** The last row is known once the list is loaded whole. */
  draw: (row: Row, isLast: boolean) => ReactElement;
  notFound: TextKey;
  /** Wraps the notice that a page is loading or can't be loaded. */
  wrapNotice?: (notice: ReactElement) => ReactElement;
  ref?: Ref<FlatList<Row>>;
};

/** Far enough ahead that nobody sees the list end, in heights of its window. */
const AHEAD = 10;

/** A row's height. What isn't drawn yet is no part of the list's own length. */
const ROW = scaleHeight(64);

/** Rows that come on top move nobody who has scrolled on; browsers hold the place by themselves. */
const PLACE = { minIndexForVisible: 0, autoscrollToTopThreshold: ROW };

const isNearEnd = (count: number, { contentOffset, layoutMeasurement: { height } }: NativeScrollEvent) =>
  count * ROW - contentOffset.y - height < AHEAD * height;

/** The rows of a paged list in a sheet, with what it is doing or why it can't go on. */
export const PagedRows = observer(function PagedRows<Row>(props: Props<Row>) {
  const { list, draw, notFound, wrapNotice = (notice) => notice, ref } = props;
  const { pages } = list;
  const { rows, isLoading, isWhole, problem } = pages;
  useEffect(() => {
    if (pages.problem) return startRetryTimer(retryDelay(list.failures), list.retryInBackground);
  }, [list, pages]);

  const notice = wrapNotice(
    <LoadingNotice
      isDark
      isLoading={isLoading}
      problem={problem}
      reload={list.retry}
      style={styles.notice}
    />,
  );
  const isUnknown = isLoading || problem;
  return (
    <SheetList
      ref={ref}
      data={rows}
      keyExtractor={list.keyOf}
      renderItem={({ item, index }) => draw(item, isWhole && index === rows.length - 1)}
      ListEmptyComponent={isUnknown ? notice : <BaseText textKey={notFound} style={styles.notFound} />}
      ListFooterComponent={isUnknown && rows.length ? notice : null}
      // it tells of its end only once the last row is drawn, and few are drawn ahead
      onEndReached={list.loadMore}
      onScroll={({ nativeEvent }) => isNearEnd(rows.length, nativeEvent) && void list.loadMore()}
      windowSize={5}
      maintainVisibleContentPosition={PLACE}
    />
  );
});

const styles = StyleSheet.create({
  notice: { paddingTop: 0 },
  notFound: { ...TEXT.body, marginTop: scaleHeight(16), textAlign: 'center', color: INK_ON_DARK.quiet },
});
