import { StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import { PercentageBar } from '../order_parts/percentage_bar';
import { checkIsButtonDisabled, getTextButton } from './order_check';
import type { useAdvancedOrder } from './use_advanced_order';

type Props = Pick<ReturnType<typeof useAdvancedOrder>, 'state' | 'market' | 'edit' | 'press'>;

const WITH_PERCENT = [OrderType.Market, OrderType.Limit, OrderType.Stop];

/** Sends the order; below it parts of the balance. */
export const OrderButton = ({ state, market, edit, press }: Props) => (
  <View style={styles.footer}>
    <BaseButton
      gradient
      gradientColors={
        state.tradeSide === OrderSide.Buy ? [COLORS.DOWNY, COLORS.KEPPEL] : [COLORS.FROLY, COLORS.MANDY]
      }
      disabled={checkIsButtonDisabled(state, market)}
      onPress={press}
      text={getTextButton(state, market)}
    />
    {WITH_PERCENT.includes(state.chosenOrderType) ? (
      <PercentageBar
        activePercentage={state.activePercent}
        onPercentPress={(percent) => edit({ percent })}
        orderSide={state.tradeSide}
      />
    ) : null}
  </View>
);

const styles = StyleSheet.create({ footer: { gap: scaleHeight(12) } });
