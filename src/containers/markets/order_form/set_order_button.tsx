import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { COLORS, FONTS, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { OrderSide } from '@/services/trading/order_vocabulary';
import type { AnyText } from '@/translations';
import { SendButton } from '../order_parts/send_button';

type Props = {
  title: AnyText;
  problem?: AnyText;
  disabled: boolean;
  onPress: () => unknown;
  orderSide: OrderSide;
};

export const SetOrderButton = memo(({ title, problem, disabled, onPress, orderSide }: Props) => (
  <SendButton
    text={title}
    problem={problem}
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
