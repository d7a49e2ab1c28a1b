/*
 * Passes fixed translation keys and a shield picture to `PopupModal`, and forwards the visibility
 * and both callbacks unchanged.
 */
import { Image, StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { PopupModal } from './popup_modal';

/**
 * `onMainButtonPress` doesn't hide the popup here; `hide` is a separate callback.
 */
type Props = { isVisible: boolean; hide: () => void; onMainButtonPress: () => void };

/** Asks users who want to trade to verify their identity first. */
export const VerifyIdentityModal = ({ isVisible, hide, onMainButtonPress }: Props) => (
  <PopupModal
    isVisible={isVisible}
    onHide={hide}
    onPress={onMainButtonPress}
    title="verify_identity:to_trade.title"
    textKey="verify_identity:to_trade.text"
    buttonText="verify_identity:to_trade.verify"
    topRender={badge}
  />
);

/**
 * The radius of 50 is half the side of 100, which makes the badge a circle. Change them together.
 */
const styles = StyleSheet.create({
  badge: {
    width: scaleHeight(100),
    height: scaleHeight(100),
    marginVertical: scaleHeight(18),
    borderRadius: scaleHeight(50),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.PICTON_BLUE_01,
  },
  shield: { width: scaleHeight(50), height: scaleHeight(50) },
});

/**
 * Built once at load and shared by all renders, as it depends on no props. It must stay below
 * `styles`, which it reads immediately; the component above reads `badge` only when it renders.
 */
const badge = (
  <View style={styles.badge}>
    <Image source={images.ic_privacy} resizeMode="contain" style={styles.shield} />
  </View>
);
