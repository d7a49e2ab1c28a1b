/*
 * Wires a verification prompt to the `PopupModal` in the `popup_modal` folder. Its texts are
 * English sentences passed through `phrase` instead of translation keys, so rewording them means
 * editing this code.
 */
import { Image, StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { phrase } from '@/translations';
import { PopupModal } from '../popup_modal/popup_modal';

/**
 * Both callbacks are forwarded as they are, so closing the popup after the main button is pressed
 * isn't handled here.
 */
type Props = { isVisible: boolean; hide: () => void; onMainButtonPress: () => void };

/** Leads whoever is not verified yet to the verification. */
export const VerifyIdentityModal = ({ isVisible, hide, onMainButtonPress }: Props) => (
  <PopupModal
    isVisible={isVisible}
    onHide={hide}
    onPress={onMainButtonPress}
    title={phrase('You are almost ready to start trading')}
    textKey={phrase('To start trading, you will need to complete our identity verification process.')}
    buttonText={phrase('Verify identity')}
    topRender={badge}
  />
);

/**
 * The shield takes half of the badge's side, 50 of 100, and the badge's own centring places it in
 * the middle.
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
 * A constant element, not a component. It reads `styles` while the module loads, so moving it
 * above them would throw an error.
 */
const badge = (
  <View style={styles.badge}>
    <Image source={images.ic_privacy} resizeMode="contain" style={styles.shield} />
  </View>
);
