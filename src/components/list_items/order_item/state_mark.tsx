import { StyleSheet } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleWidth } from '@/platform/scale';
import { Icons, type IconsProps } from '../../icons/icons';
import { OrderState } from './order_state';

const CANCELED: IconsProps = { type: 'materialCommunity', name: 'cancel', color: COLORS.RED };
const MARKS: Partial<Record<string, IconsProps>> = {
  [OrderState.Rejected]: { type: 'material', name: 'cancel', color: COLORS.RED },
  [OrderState.Canceled]: CANCELED,
  [OrderState.Expired]: CANCELED,
  [OrderState.FullyExecuted]: { type: 'ionicons', name: 'checkmark-done', color: COLORS.TRADEWIND },
  [OrderState.Working]: { type: 'feather', name: 'trending-up', color: COLORS.PICTON_BLUE },
};

/** What became of an order; nothing while that isn't known. */
export function StateMark({ state = '' }: { state?: string }) {
  const mark = MARKS[state];
  return mark ? <Icons {...mark} accessibilityLabel={state} size={18} style={styles.mark} /> : null;
}

const styles = StyleSheet.create({ mark: { marginHorizontal: scaleWidth(4) } });
