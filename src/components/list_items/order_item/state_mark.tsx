import { StyleSheet } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleWidth } from '@/platform/scale';
import type { OrderStateName } from '@/services/trading/engine_order';
import { Icons, type IconsProps } from '../../icons/icons';

const CANCELED: IconsProps = { type: 'materialCommunity', name: 'cancel', color: COLORS.RED };
const MARKS: Partial<Record<OrderStateName, IconsProps>> = {
  Rejected: { type: 'material', name: 'cancel', color: COLORS.RED },
  Canceled: CANCELED,
  Expired: CANCELED,
  FullyExecuted: { type: 'ionicons', name: 'checkmark-done', color: COLORS.TRADEWIND },
  Working: { type: 'feather', name: 'trending-up', color: COLORS.PICTON_BLUE },
};

/** What became of an order; nothing while that isn't known. */
export function StateMark({ state = 'Unknown' }: { state?: OrderStateName }) {
  const mark = MARKS[state];
  return mark ? <Icons {...mark} accessibilityLabel={state} size={18} style={styles.mark} /> : null;
}

const styles = StyleSheet.create({ mark: { marginHorizontal: scaleWidth(4) } });
