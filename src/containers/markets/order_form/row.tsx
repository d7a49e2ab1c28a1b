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

/** Width of the order form beside the order book. In the panel for editing an order, the form is wider. */
export const FORM_WIDTH = (SIZES.WIDTH - scaleWidth(20)) * 0.6 - scaleWidth(10);
const GAP = scaleWidth(8);

/**
 * Row with a title and an amount. Keeps long amounts on one line, so that the order button below doesn't move when the
 * fee has loaded. If the phone's text size is large, the amount is below the title, so that it can be large, too.
 */
export function Row({ title, amount, currency }: Props) {
  const isLarge = useTextGrowth() > 1;
  const titleWidth = isLarge ? 0 : estimateWidth(i18n.t(title), TEXT.caption.fontSize) + GAP;
  return (
    <View accessible style={[styles.row, isLarge && styles.large]}>
      <BaseText textKey={title} style={styles.title} />
      <Amount read={() => `${amount()} ${currency}`} room={FORM_WIDTH - titleWidth} />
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
    minHeight: scaleHeight(18),
  },
  large: { flexDirection: 'column', alignItems: 'stretch' },
  title: { ...TEXT.caption, color: INK_ON_DARK.quiet },
  value: { ...TEXT.caption, textAlign: 'right', color: COLORS.WHITE },
});
