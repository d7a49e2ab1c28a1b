import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { COLORS, FONTS, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { OrderSide } from '@/services/trading/order_vocabulary';
import type { AnyText } from '@/translations';

type Props = { title: AnyText; disabled: boolean; onPress: () => unknown; orderSide: OrderSide };

export const SetOrderButton = memo(({ title, disabled, onPress, orderSide }: Props) => (
  <BaseButton
    text={title}
    disabled={disabled}
    isOnDark
    onPress={onPress}
    style={[styles.button, orderSide === OrderSide.Sell ? styles.sell : styles.buy]}
    textStyle={styles.text}
  />
));

const styles = StyleSheet.create({
  button: { height: scaleHeight(46) },
  buy: { backgroundColor: COLORS.KEPPEL },
  sell: { backgroundColor: COLORS.FROLY },
  text: { ...TEXT.label, fontFamily: FONTS.SEMI, textAlign: 'center' },
});
