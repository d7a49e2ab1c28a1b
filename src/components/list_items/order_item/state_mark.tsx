/*
 * Maps the state of an order to a coloured icon with a spoken label, so that the state can be seen
 * as well as heard. The component looks the state up in a fixed table, takes the label out of the
 * entry and hands the rest to the icon.
 */
import { StyleSheet } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleWidth } from '@/platform/scale';
import type { OrderStateName } from '@/services/trading/engine_order';
import { i18n, type TextKey } from '@/translations';
import { Icons, type IconsProps } from '../../icons/icons';

type Mark = IconsProps & { spokenLabel: TextKey };

/**
 * Shared by cancelled and expired orders, which look the same and differ in their spoken label.
 */
const CANCEL: IconsProps = { type: 'materialCommunity', name: 'cancel', color: COLORS.RED };
/**
 * Partial, so a state may lack an entry. Unknown has none, and such a state draws no icon.
 */
const MARKS: Partial<Record<OrderStateName, Mark>> = {
  Rejected: { type: 'material', name: 'cancel', color: COLORS.RED, spokenLabel: 'spoken:order_rejected' },
  Canceled: { ...CANCEL, spokenLabel: 'spoken:order_cancelled' },
  Expired: { ...CANCEL, spokenLabel: 'spoken:order_expired' },
  FullyExecuted: {
    type: 'ionicons',
    name: 'checkmark-done',
    color: COLORS.TRADEWIND,
    spokenLabel: 'spoken:order_filled',
  },
  Working: {
    type: 'feather',
    name: 'trending-up',
    color: COLORS.PICTON_BLUE,
    spokenLabel: 'spoken:order_working',
  },
};

/** Icon for the state of an order. Renders nothing if the state is unknown. */
export function StateMark({ state = 'Unknown' }: { state?: OrderStateName }) {
  const mark = MARKS[state];
  if (!mark) return null;
  // The label is split off because it is a translation key, which has to be translated before the
  // icon gets it.
  const { spokenLabel, ...icon } = mark;
  return <Icons {...icon} accessibilityLabel={i18n.t(spokenLabel)} size={18} style={styles.mark} />;
}

const styles = StyleSheet.create({ mark: { marginHorizontal: scaleWidth(4) } });
