import { StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { Icons } from '@/components/icons/icons';
import { cardStyles } from '@/components/overlays/card_styles';
import { CloseButton } from '@/components/overlays/close_button';
import { InPlaceOverlay } from '@/components/overlays/in_place_overlay';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';

type Props = {
  /** Id of the order to cancel. The dialog is visible while an id is set. */
  orderId?: number | null;
  /** Called when the user closes the dialog. Must clear `orderId`. */
  close: () => void;
  /** Called when the user confirms. Must clear `orderId` and cancel the order. */
  cancelPress: (orderId: number) => void;
};

/** Asks for confirmation before an open order is cancelled. */
export const CancelOrderModal = ({ orderId, close, cancelPress }: Props) => (
  <InPlaceOverlay
    isVisible={Boolean(orderId)}
    hasClose
    hide={close}
    name="advanced_trading:orders.cancel_title"
  >
    <View style={[cardStyles.card, styles.card]}>
      <View style={styles.mark}>
        <Icons type="fontAwesome" name="exclamation" size={32} color={COLORS.WHITE} />
      </View>
      <BaseText
        accessibilityRole="header"
        textKey="advanced_trading:orders.cancel_title"
        style={styles.title}
      />
      <BaseText textKey="advanced_trading:orders.cancel_description" style={styles.text} />
      <BaseButton
        gradient
        gradientColors={[COLORS.FROLY, COLORS.MANDY]}
        text="advanced_trading:orders.cancel_button"
        onPress={() => orderId && cancelPress(orderId)}
      />
      <CloseButton onPress={close} style={cardStyles.close} />
    </View>
  </InPlaceOverlay>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', padding: scaleHeight(20) },
  mark: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(58),
    height: scaleHeight(58),
    marginTop: scaleHeight(20),
    borderRadius: scaleHeight(29),
    backgroundColor: COLORS.FROLY,
  },
  title: {
    ...TEXT.title,
    marginTop: scaleHeight(20),
    textAlign: 'center',
  },
  text: {
    ...TEXT.body,
    marginVertical: scaleHeight(16),
    textAlign: 'center',
    color: INK.quiet,
  },
});
