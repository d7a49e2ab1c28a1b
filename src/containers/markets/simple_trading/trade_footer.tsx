import { ActivityIndicator, StyleSheet, TouchableOpacity, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { isNotchDevice, scaleHeight, scaleWidth } from '@/platform/scale';
import { type AnyText, i18n, phrase } from '@/translations';

type Props = {
  caption: AnyText;
  canSend: boolean;
  isBusy: boolean;
  press: () => unknown;
  choosePart: (part: number) => void;
};

const PARTS = [0.25, 0.5, 0.75, 1];

/** The button that sends the order, and parts of the balance to choose from. */
export const TradeFooter = ({ caption, canSend, isBusy, press, choosePart }: Props) => (
  <View style={styles.footer}>
    <BaseButton
      gradient
      accessibilityLabel={i18n.t(caption)}
      disabled={!canSend || isBusy}
      onPress={press}
      text={caption}
    >
      {isBusy ? (
        <ActivityIndicator accessibilityLabel={i18n.t('spoken:please_wait')} color={COLORS.WHITE} />
      ) : undefined}
    </BaseButton>
    <View style={styles.parts}>
      {PARTS.map((part) => (
        <TouchableOpacity
          key={part}
          accessibilityRole="button"
          activeOpacity={0.7}
          onPress={() => choosePart(part)}
          style={styles.part}
        >
          <BaseText textKey={phrase(`${part * 100}%`)} style={styles.partText} />
        </TouchableOpacity>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  footer: {
    gap: scaleHeight(12),
    paddingTop: scaleHeight(8),
    paddingHorizontal: scaleWidth(20),
    paddingBottom: scaleHeight(isNotchDevice ? 35 : 16),
  },
  parts: { flexDirection: 'row', gap: scaleWidth(8) },
  part: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: 44,
    borderRadius: scaleHeight(10),
    backgroundColor: COLORS.CATSKILL,
  },
  partText: {
    ...TEXT.label,
    fontFamily: FONTS.SEMI,
    color: INK.quiet,
  },
});
