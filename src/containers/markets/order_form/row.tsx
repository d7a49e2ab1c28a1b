import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { estimateWidth } from '@/components/text/fitting_text';
import { FormattedNumber } from '@/components/text/formatted_number';
import { useTextGrowth } from '@/components/text/text_size';
import { COLORS, INK_ON_DARK, SIZES, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { type AnyText, i18n } from '@/translations';

type Props = { title: AnyText; amount: () => string; currency: string };

/** Width of the narrowest order form, which is beside the order book. */
const FORM_WIDTH = (SIZES.WIDTH - scaleWidth(20)) * 0.6 - scaleWidth(10);
const GAP = scaleWidth(8);

/**
 * Row with a title and an amount. Keeps long amounts on one line, so that the order button below doesn't move when the
 * fee has loaded.
 */
export function Row({ title, amount, currency }: Props) {
  const titleWidth = estimateWidth(i18n.t(title), TEXT.caption.fontSize) * useTextGrowth();
  return (
    <View accessible style={styles.row}>
      <BaseText textKey={title} style={styles.title} />
      <Amount read={() => `${amount()} ${currency}`} room={FORM_WIDTH - titleWidth - GAP} />
    </View>
  );
}

/** If the amount changes, only its text is updated. */
const Amount = observer(({ read, room }: { read: () => string; room: number }) => (
  <FormattedNumber room={room} style={styles.value}>
    {read()}
  </FormattedNumber>
));

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: GAP,
    minHeight: scaleHeight(18),
  },
  title: { ...TEXT.caption, color: INK_ON_DARK.quiet },
  value: { ...TEXT.caption, color: COLORS.WHITE },
});
