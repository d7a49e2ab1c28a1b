import { StyleSheet, TouchableOpacity } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, HIT_SLOP } from '@/config/theme';
import { scaleFont } from '@/platform/scale';
import { phrase } from '@/translations';
import { ActivityInfo, type InfoSheet } from './activity_info';

type Props = InfoSheet & {
  date: string;
  /** In a person's words. */
  status: string;
  /** Empty when there is none. */
  address: string;
  ticketId: number;
  /** It can still be cancelled. */
  removeButton: boolean;
  removeAction?: () => void;
};

export const WithdrawInfoModal = (props: Props) => {
  const { date, status, address, ticketId, removeButton, removeAction, ...sheet } = props;
  return (
    <ActivityInfo
      {...sheet}
      title={phrase('Withdraw information')}
      fields={[
        { label: 'Date', value: date },
        { label: 'Status', value: status },
        { label: 'Address', value: address, isCode: true },
        { label: 'Ticket ID', value: String(ticketId) },
      ]}
    >
      {removeButton ? (
        <TouchableOpacity
          accessibilityRole="button"
          activeOpacity={0.7}
          hitSlop={HIT_SLOP.REGULAR}
          onPress={removeAction}
          style={styles.button}
        >
          <BaseText textKey={phrase('Cancel Withdrawal')} style={styles.text} />
        </TouchableOpacity>
      ) : null}
    </ActivityInfo>
  );
};

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-end', paddingVertical: 4 },
  text: { color: COLORS.ERROR, fontFamily: FONTS.MEDIUM, fontSize: scaleFont(14), lineHeight: scaleFont(18) },
});
