import { StyleSheet } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleWidth } from '@/platform/scale';
import type { OrderStateName } from '@/services/trading/engine_order';
import { i18n, type TextKey } from '@/translations';
import { Icons, type IconsProps } from '../../icons/icons';

type Mark = IconsProps & { says: TextKey };

const CANCEL: IconsProps = { type: 'materialCommunity', name: 'cancel', color: COLORS.RED };
const MARKS: Partial<Record<OrderStateName, Mark>> = {
  Rejected: { type: 'material', name: 'cancel', color: COLORS.RED, says: 'spoken:order_rejected' },
  Canceled: { ...CANCEL, says: 'spoken:order_cancelled' },
  Expired: { ...CANCEL, says: 'spoken:order_expired' },
  FullyExecuted: {
    type: 'ionicons',
    name: 'checkmark-done',
    color: COLORS.TRADEWIND,
    says: 'spoken:order_filled',
  },
  Working: { type: 'feather', name: 'trending-up', color: COLORS.PICTON_BLUE, says: 'spoken:order_working' },
};

/** What became of an order; nothing while that isn't known. */
export function StateMark({ state = 'Unknown' }: { state?: OrderStateName }) {
  const mark = MARKS[state];
  if (!mark) return null;
  const { says, ...icon } = mark;
  return <Icons {...icon} accessibilityLabel={i18n.t(says)} size={18} style={styles.mark} />;
}

const styles = StyleSheet.create({ mark: { marginHorizontal: scaleWidth(4) } });
