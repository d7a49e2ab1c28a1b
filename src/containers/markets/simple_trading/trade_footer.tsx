/*
 * Stacks the connection notice, the order button and the balance shares at the foot of the screen.
 * The caller decides on texts and states; a press or a chosen share is passed straight back to it.
 */
import { StyleSheet } from 'react-native';
import { Spinner } from '@/components/spinner';
import { PageFooter } from '@/components/wrappers/page_footer';
import { COLORS } from '@/config/theme';
import { ConnectionNotice } from '@/shared/connection_notice';
import { PartButtons } from '@/shared/money/amount_entry/part_buttons';
import { type AnyText, i18n } from '@/translations';
import { SendButton } from '../order_parts/send_button';

type Props = {
  caption: AnyText;
  problem?: AnyText;
  /**
   * Disables the button when false, whether or not an order is under way.
   */
  canSend: boolean;
  /**
   * While true, the button shows a spinner and has no press handler, so further taps do nothing
   * although it still counts as enabled.
   */
  isBusy: boolean;
  press: () => unknown;
  choosePart: (part: number) => void;
};

/** The button that sends the order, and buttons for percentages of the balance. */
export const TradeFooter = ({ caption, problem, canSend, isBusy, press, choosePart }: Props) => (
  <PageFooter>
    <ConnectionNotice style={styles.notice} />
    <SendButton
      gradient
      accessibilityLabel={i18n.t(caption)}
      disabled={!canSend}
      onPress={isBusy ? undefined : press} // a disabled button would lose the screen reader's focus
      text={caption}
      problem={problem}
    >
      {isBusy ? <Spinner size="small" color={COLORS.HAITI} /> : undefined}
    </SendButton>
    <PartButtons choose={choosePart} />
  </PageFooter>
);

const styles = StyleSheet.create({ notice: { textAlign: 'center' } });
