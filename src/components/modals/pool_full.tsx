import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { GradientIcon } from '@/components/gradient_icon/gradient_icon';
import { cardStyles } from '@/components/overlays/card_styles';
import { CloseButton } from '@/components/overlays/close_button';
import { InPlaceOverlay } from '@/components/overlays/in_place_overlay';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { i18n } from '@/translations';

type Props = {
  isVisible: boolean;
  /** Called when the user closes the message. Must set `isVisible` to false. */
  close: () => void;
  /**
   * Called when the user asks to be notified once the staking pool is open again. Must also set `isVisible` to false.
   */
  onPress: () => void;
  /** Symbol of the product. */
  symbol: string;
};

/** Message that the staking pool of a product is full. Shown as an overlay on the page that renders it. */
export function PoolIsFoolModal({ isVisible, close, onPress, symbol }: Props) {
  const navigation = useNavigation();
  return (
    <InPlaceOverlay
      hasClose
      isVisible={isVisible}
      hide={close}
      onBack={navigation.goBack}
      name="wallet:staking.pool_full_title"
    >
      <View style={[cardStyles.card, styles.card]}>
        <GradientIcon
          outerColor={COLORS.TREE_POPPY_01}
          gradientColor1={COLORS.TREE_POPPY}
          gradientColor2={COLORS.TREE_POPPY}
          iconType="fontAwesome"
          iconName="exclamation"
        />
        <BaseText accessibilityRole="header" textKey="wallet:staking.pool_full_title" style={styles.title} />
        <BaseText style={styles.text}>
          {i18n.t('wallet:staking.pool_full_description', { value: symbol })}
        </BaseText>
        <BaseButton gradient text="wallet:staking.notify" onPress={onPress} />
        <CloseButton onPress={close} style={cardStyles.close} />
      </View>
    </InPlaceOverlay>
  );
}

const styles = StyleSheet.create({
  card: { padding: scaleHeight(20) },
  title: { ...TEXT.title, textAlign: 'center' },
  text: { ...TEXT.body, marginVertical: scaleHeight(16), textAlign: 'center', color: INK.quiet },
});
