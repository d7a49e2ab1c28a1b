import { type ColorValue, StyleSheet, View } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { TransactionIcon } from '@/utils/transaction_vocabulary';
import { Icons } from '../../icons/icons';

type Props = {
  color: ColorValue;
  icon?: TransactionIcon;
  /** Clockwise rotation of the arrow, in degrees. */
  turn: number;
};

/** Round icon whose arrow shows whether money came in or went out. */
export const MoneyMark = ({ color, icon = TransactionIcon.Received, turn }: Props) => (
  <View style={[styles.disc, { backgroundColor: color }]}>
    <Icons
      type="materialCommunity"
      name={icon}
      size={18}
      color={COLORS.WHITE}
      style={{ transform: [{ rotate: `${turn}deg` }] }}
    />
  </View>
);

const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(34),
    height: scaleHeight(34),
    borderRadius: scaleHeight(17),
  },
});
