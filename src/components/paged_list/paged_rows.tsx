import { observer } from 'mobx-react-lite';
import { type ReactElement, type Ref, useEffect } from 'react';
import { type FlatList, type NativeScrollEvent, StyleSheet } from 'react-native';
import { INK_ON_DARK, TEXT } from '@/config/theme';
import { retryDelay, startRetryTimer } from '@/platform/retry_timer';
import { scaleHeight } from '@/platform/scale';
import type { TextKey } from '@/translations';
import { LoadingNotice } from '../loading_notice';
import { SheetList } from '../snap_sheet/sheet_list';
import { BaseText } from '../text/base_text';
import type { PagedList } from './paged_list';

type Props<Row> = {
  list: PagedList<Row>;
  /** `isLast` is true only for the last row of a completely loaded list. */
  draw: (row: Row, isLast: boolean) => ReactElement;
  notFound: TextKey;
  /** Wraps the list's loading notice or error message in another component. */
  wrapNotice?: (notice: ReactElement) => ReactElement;
  ref?: Ref<FlatList<Row>>;
};

/**
 * The list requests more rows when the distance to its end is less than this many times its visible height. The
 * distance is so large that users rarely reach the end.
 */
const PRELOAD_HEIGHTS = 10;

/**
 * Height of a row. Used to estimate the length of the whole list, because the list's own length leaves out rows that
 * aren't rendered yet.
 */
const ROW_HEIGHT = scaleHeight(64);

/**
 * When rows are added at the top of the list, keeps the visible rows in place if the user has scrolled down. Browsers
 * do this by themselves.
 */
const KEEP_POSITION = { minIndexForVisible: 0, autoscrollToTopThreshold: ROW_HEIGHT };

const isNearEnd = (count: number, { contentOffset, layoutMeasurement: { height } }: NativeScrollEvent) =>
  count * ROW_HEIGHT - contentOffset.y - height < PRELOAD_HEIGHTS * height;

/** Shows the rows of a paged list in a sheet, followed by its loading state or the reason why loading failed. */
export const PagedRows = observer(function PagedRows<Row>(props: Props<Row>) {
  const { list, draw, notFound, wrapNotice = (notice) => notice, ref } = props;
  const { pages } = list;
  const { rows, isLoading, isComplete, problem } = pages;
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
  const hasNotice = isLoading || problem;
  return (
    <SheetList
      ref={ref}
      data={rows}
      keyExtractor={list.keyOf}
      renderItem={({ item, index }) => draw(item, isComplete && index === rows.length - 1)}
      ListEmptyComponent={hasNotice ? notice : <BaseText textKey={notFound} style={styles.notFound} />}
      ListFooterComponent={hasNotice && rows.length ? notice : null}
      // `onScroll` requests more rows earlier than `onEndReached`, which the list calls only after rendering the last
      // row.
      onEndReached={list.loadMore}
      onScroll={({ nativeEvent }) => isNearEnd(rows.length, nativeEvent) && void list.loadMore()}
      windowSize={5}
      maintainVisibleContentPosition={KEEP_POSITION}
    />
  );
});

const styles = StyleSheet.create({
  notice: { paddingTop: 0 },
  notFound: { ...TEXT.body, marginTop: scaleHeight(16), textAlign: 'center', color: INK_ON_DARK.quiet },
});
