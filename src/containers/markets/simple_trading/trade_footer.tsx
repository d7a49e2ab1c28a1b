import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { PartButtons } from '@/components/amount_entry/part_buttons';
import { BaseButton } from '@/components/buttons/base_button';
import { COLORS } from '@/config/theme';
import { isNotchDevice, scaleHeight, scaleWidth } from '@/platform/scale';
import { type AnyText, i18n } from '@/translations';

type Props = {
  caption: AnyText;
  canSend: boolean;
  isBusy: boolean;
  press: () => unknown;
  choosePart: (part: number) => void;
};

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
    <PartButtons choose={choosePart} />
  </View>
);

const styles = StyleSheet.create({
  footer: {
    gap: scaleHeight(12),
    paddingTop: scaleHeight(8),
    paddingHorizontal: scaleWidth(20),
    paddingBottom: scaleHeight(isNotchDevice ? 35 : 16),
  },
});
