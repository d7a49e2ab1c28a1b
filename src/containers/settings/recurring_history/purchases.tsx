/*
 * Loads the completed purchases of an account and lists them under a heading for each day.
 * `fetchPurchases` turns the reply into the sections that `SectionList` expects, using `parseDay`
 * for the tickets of a day and `dayText` for its heading. `useAccountData` runs the fetch and
 * supplies the loading state, and a pressed ticket goes to the caller through `open`.
 */
import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { observer } from 'mobx-react-lite';
import { SectionList, StyleSheet } from 'react-native';
import type { RecurringTicketGroup, RecurringTicketRecord } from '@/api/records/recurring_purchases';
import { EmptyNotice } from '@/components/empty_notice';
import { RecurringTicket } from '@/components/list_items/recurring_ticket/recurring_ticket';
import { LoadingNotice } from '@/components/loading_notice';
import { BaseText } from '@/components/text/base_text';
import { DATE_FORMATS } from '@/config/date_formats';
import { INK, TEXT } from '@/config/theme';
import { useAccountData } from '@/listeners/use_account_data';
import { scaleHeight } from '@/platform/scale';
import { parseAll, parseReply } from '@/services/parse_list';
import { parseTicket } from '@/services/recurring_purchases';
import { RestApiService } from '@/services/rest_api_service';
import { orDash } from '@/utils/or_dash';
import { listStyles } from '../list_styles';

// Adds `dayjs.utc`, which `dayText` calls, so it has to run first.
dayjs.extend(utc);

/** Time zone offset in minutes that the back end uses to group the purchases by day. */
const TIMEZONE_OFFSET = 360;

const fetchPurchases = async (accountId: number) => {
  const { recurringPurchasesApi } = RestApiService;
  const reply = await recurringPurchasesApi.recurringPurchasesGetTickets(0, 100, accountId, TIMEZONE_OFFSET);
  // Drops days without tickets. Such a day would show a bare heading, and would also keep the
  // empty notice away, because `SectionList` shows that only when it has no sections.
  return parseReply(reply, parseDay).filter(({ data }) => data.length);
};

function parseDay(value: unknown) {
  const [day, tickets] = value as RecurringTicketGroup;
  return { title: dayText(day), data: parseAll(tickets, parseTicket, '_id') };
}

const dayText = (day: string) => {
  // Parsed and formatted in UTC, so that the heading doesn't shift with the time zone of the
  // device.
  const date = dayjs.utc(day);
  // `format` would print "Invalid Date" for an unreadable day, so `orDash` gets an empty text
  // instead.
  return orDash(date.isValid() ? date.format(DATE_FORMATS.DAY_MONTH_YEAR) : '');
};

/** Lists completed recurring purchases, grouped by day. */
export const Purchases = observer(({ open }: { open: (ticket: RecurringTicketRecord) => void }) => {
  const { data, ...loadState } = useAccountData(fetchPurchases);
  // An empty array counts as data, so an account without purchases gets past this line to the
  // empty notice.
  if (!data) return <LoadingNotice {...loadState} />;
  return (
    <SectionList
      sections={data}
      keyExtractor={({ _id }) => _id}
      renderSectionHeader={({ section }) => <BaseText style={styles.day}>{section.title}</BaseText>}
      renderItem={({ item }) => <RecurringTicket ticket={item} onPress={open} />}
      stickySectionHeadersEnabled={false}
      ListEmptyComponent={<EmptyNotice textKey="recurring_history:no_purchases" />}
      contentContainerStyle={listStyles.list}
    />
  );
});

const styles = StyleSheet.create({
  day: { ...TEXT.label, marginTop: scaleHeight(12), marginBottom: scaleHeight(8), color: INK.quiet },
});
