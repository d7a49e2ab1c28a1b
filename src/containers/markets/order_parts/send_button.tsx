import { when } from 'mobx';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { AnnouncedText } from '@/components/text/announced_text';
import { FONTS, INK, TEXT } from '@/config/theme';
import { useStores } from '@/stores/context';
import type { AnyText } from '@/translations';

type Props = ComponentProps<typeof BaseButton> & {
  /** Why the order can't go as things stand now: the button says it and takes no press. */
  problem?: AnyText;
};

/** The button that an order goes out with. */
export function SendButton({ problem, onPress, ...button }: Props) {
  const { lostReplies } = useStores();

  /** An order whose answer was lost can be looked up for long. Whoever presses meanwhile is told so, not ignored. */
  const press = () => {
    const { list } = lostReplies;
    const isLost = when(() => lostReplies.list !== list);
    return Promise.race([onPress?.(), isLost]).finally(() => isLost.cancel());
  };
  if (!problem) return <BaseButton {...button} onPress={press} />;
  return (
    <BaseButton disabled style={button.style}>
      <AnnouncedText textKey={problem} style={[styles.reason, button.textStyle, styles.ink]} />
    </BaseButton>
  );
}

const styles = StyleSheet.create({
  reason: { ...TEXT.row, fontFamily: FONTS.SEMI, textAlign: 'center' },
  ink: { color: INK.fall },
});
