import { when } from 'mobx';
import { observer } from 'mobx-react-lite';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { getTradingProblem } from '@/actions/gates/trading_problem';
import { BaseButton } from '@/components/buttons/base_button';
import { AnnouncedText } from '@/components/text/announced_text';
import { FONTS, INK, INK_ON_DARK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';
import type { AnyText } from '@/translations';

type Props = ComponentProps<typeof BaseButton> & {
  /** Reason why the order can't be sent at the moment. Shown on the button, which is then disabled. */
  problem?: AnyText;
};

/** Button that sends an order. For users who are not allowed to trade, shows the reason instead. */
export const SendButton = observer(function SendButton({ problem, onPress, ...button }: Props) {
  const { lostReplies, userStore } = useStores();
  const tradingProblem = getTradingProblem(userStore);

  /**
   * Sends the order, and ignores presses until the reply arrives. If the reply is lost, a press shows a message that
   * the app is still looking for the order.
   */
  const press = () => {
    const { list } = lostReplies;
    const lostReply = when(() => lostReplies.list !== list);
    return Promise.race([onPress?.(), lostReply]).finally(() => lostReply.cancel());
  };
  const reason = tradingProblem ?? problem;
  if (!reason) return <BaseButton {...button} onPress={press} />;
  const { isOnDark, style, textStyle } = button;
  const color = (isOnDark ? INK_ON_DARK : INK).fall;
  return (
    <BaseButton disabled isOnDark={isOnDark} style={[style, tradingProblem && styles.tall]}>
      <AnnouncedText textKey={reason} style={[styles.reason, textStyle, { color }]} />
    </BaseButton>
  );
});

const styles = StyleSheet.create({
  reason: { ...TEXT.row, fontFamily: FONTS.SEMI, textAlign: 'center' },
  tall: { height: 'auto', paddingVertical: scaleHeight(12), paddingHorizontal: scaleWidth(12) },
});
