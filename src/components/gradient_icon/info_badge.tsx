import { StyleSheet } from 'react-native';
import { scaleHeight } from '@/platform/scale';
import { BLUE_BADGE, GradientIcon } from './gradient_icon';

/** Info icon at the top of a dialog that explains a field. */
export const InfoBadge = () => (
  <GradientIcon
    {...BLUE_BADGE}
    iconType="entypo"
    iconName="info"
    style={styles.badge}
    iconStyle={styles.disc}
  />
);

const styles = StyleSheet.create({
  badge: { width: scaleHeight(60), height: scaleHeight(60), borderRadius: scaleHeight(30) },
  disc: { width: scaleHeight(34), height: scaleHeight(34), borderRadius: scaleHeight(17) },
});
