import { StyleSheet, View } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import { ConnectionNotice } from '@/shared/connection_notice';
import { PercentageBar } from '../order_parts/percentage_bar';
import { SendButton } from '../order_parts/send_button';
import { checkIsButtonDisabled, getTextButton } from './order_check';
import type { TypedOrder } from './use_typed_order';

type Props = Pick<TypedOrder, 'draft' | 'view' | 'chooseShare' | 'press'> & {
  /**
   * True to show percentage buttons for sell orders of every type. By default, only market, limit and stop orders have
   * them.
   */
  hasPercentagesOnSell?: boolean;
};

const WITH_PERCENT = [OrderType.Market, OrderType.Limit, OrderType.Stop];

/**
 * Button that sends the order. For some order types, buttons for choosing a percentage of the balance appear below it.
 */
export const OrderButton = ({ draft, view, chooseShare, press, hasPercentagesOnSell }: Props) => (
  <View style={styles.footer}>
    <ConnectionNotice style={styles.notice} />
    <SendButton
      gradient
      gradientColors={
        draft.side === OrderSide.Buy ? [COLORS.DOWNY, COLORS.KEPPEL] : [COLORS.FROLY, COLORS.MANDY]
      }
      disabled={checkIsButtonDisabled(view)}
      onPress={press}
      text={getTextButton(view)}
      problem={view.problem}
    />
    {WITH_PERCENT.includes(draft.type) || (hasPercentagesOnSell && draft.side === OrderSide.Sell) ? (
      <PercentageBar activePercentage={draft.share} onPercentPress={chooseShare} orderSide={draft.side} />
    ) : null}
  </View>
);

const styles = StyleSheet.create({ footer: { gap: scaleHeight(12) }, notice: { textAlign: 'center' } });
