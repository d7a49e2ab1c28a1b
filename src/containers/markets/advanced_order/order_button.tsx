import { StyleSheet, View } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import { ConnectionNotice } from '@/shared/connection_notice';
import { PercentageBar } from '../order_parts/percentage_bar';
import { SendButton } from '../order_parts/send_button';
import { checkIsButtonDisabled, getProblem, getTextButton } from './order_check';
import type { TypedOrder } from './use_typed_order';

type Props = Pick<TypedOrder, 'state' | 'market' | 'edit' | 'press'> & {
  /**
   * Shows percentage buttons for sell orders of every type. By default, only market, limit and stop orders have them.
   */
  hasPercentagesOnSell?: boolean;
};

const WITH_PERCENT = [OrderType.Market, OrderType.Limit, OrderType.Stop];

/**
 * Button that sends the order. For some order types, buttons for choosing a percentage of the balance appear below it.
 */
export const OrderButton = ({ state, market, edit, press, hasPercentagesOnSell }: Props) => (
  <View style={styles.footer}>
    <ConnectionNotice style={styles.notice} />
    <SendButton
      gradient
      gradientColors={
        state.tradeSide === OrderSide.Buy ? [COLORS.DOWNY, COLORS.KEPPEL] : [COLORS.FROLY, COLORS.MANDY]
      }
      disabled={checkIsButtonDisabled(state, market)}
      onPress={press}
      text={getTextButton(state, market)}
      problem={getProblem(state, market)}
    />
    {WITH_PERCENT.includes(state.chosenOrderType) ||
    (hasPercentagesOnSell && state.tradeSide === OrderSide.Sell) ? (
      <PercentageBar
        activePercentage={state.activePercent}
        onPercentPress={(percent) => edit({ percent })}
        orderSide={state.tradeSide}
      />
    ) : null}
  </View>
);

const styles = StyleSheet.create({ footer: { gap: scaleHeight(12) }, notice: { textAlign: 'center' } });
