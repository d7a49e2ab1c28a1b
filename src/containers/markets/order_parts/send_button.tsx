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
  /** Why the order can't go as things stand now: the button says it and takes no press. */
  problem?: AnyText;
};

/** The button that an order goes out with. Whoever may not trade reads there why. */
export const SendButton = observer(function SendButton({ problem, onPress, ...button }: Props) {
  const { lostReplies, userStore } = useStores();
  const ban = getTradingProblem(userStore);

  /** An order whose answer was lost can be looked up for long. Whoever presses meanwhile is told so, not ignored. */
  const press = () => {
    const { list } = lostReplies;
    const isLost = when(() => lostReplies.list !== list);
    return Promise.race([onPress?.(), isLost]).finally(() => isLost.cancel());
  };
  const reason = ban ?? problem;
  if (!reason) return <BaseButton {...button} onPress={press} />;
  const { isOnDark, style, textStyle } = button;
  const color = (isOnDark ? INK_ON_DARK : INK).fall;
  return (
    <BaseButton disabled isOnDark={isOnDark} style={[style, ban && styles.tall]}>
      <AnnouncedText textKey={reason} style={[styles.reason, textStyle, { color }]} />
    </BaseButton>
  );
});

const styles = StyleSheet.create({
  reason: { ...TEXT.row, fontFamily: FONTS.SEMI, textAlign: 'center' },
  tall: { height: 'auto', paddingVertical: scaleHeight(12), paddingHorizontal: scaleWidth(12) },
});
