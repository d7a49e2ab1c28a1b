/*
 * Lays out one withdrawal as rows of an `ActivityInfo` and, on request, adds a cancel button as
 * its child, below the rows. The address is marked as a code, so it is shortened, can be copied,
 * and loses its row when empty.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { HIT_SLOP, INK, TEXT } from '@/config/theme';
import { orDash } from '@/utils/or_dash';
import { ActivityInfo, type InfoSheet } from './activity_info';

type Props = InfoSheet & {
  date: string;
  /** Status in words, as shown to the user. */
  status: string;
  /** Address to which the withdrawal goes. Empty if there is none. */
  address: string;
  ticketId?: number;
  /** True to show a button that cancels the withdrawal. */
  removeButton: boolean;
  /**
   * Called directly by the cancel button, without asking the user to confirm. The press doesn't
   * call `hide`, so a caller that wants the sheet closed must do that in this function.
   */
  removeAction?: () => void;
};

export const WithdrawInfoModal = (props: Props) => {
  // Whatever isn't named here goes on to `ActivityInfo`, so a new prop of this modal must be added
  // to the list.
  const { date, status, address, ticketId, removeButton, removeAction, ...sheet } = props;
  return (
    <ActivityInfo
      {...sheet}
      title="wallet:activity.withdrawal"
      fields={[
        { label: 'wallet:activity.date', value: date },
        { label: 'wallet:activity.status', value: status },
        { label: 'wallet:activity.address', value: address, isCode: true },
        { label: 'wallet:activity.ticket_id', value: orDash(ticketId) },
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
          <BaseText textKey="wallet:activity.cancel" style={styles.text} />
        </TouchableOpacity>
      ) : null}
    </ActivityInfo>
  );
};

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-end', paddingVertical: 4 },
  text: { ...TEXT.label, color: INK.fall },
});
