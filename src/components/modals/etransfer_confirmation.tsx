/*
 * Fills the shared popup with fixed texts and a shrunken icon, and leaves its visibility entirely
 * to the caller.
 */
import { StyleSheet } from 'react-native';
import { GradientIcon } from '@/components/gradient_icon/gradient_icon';
import { PopupModal } from './popup_modal';

type Props = { visible: boolean; setInvisible: () => void; onPress: () => void };

/** Asks the user to create the e-Transfer in their bank's own app. */
export const ETransferConfirmation = ({ visible, setInvisible, onPress }: Props) => (
  <PopupModal
    isVisible={visible}
    onHide={setInvisible}
    onPress={() => {
      // The caller's handler runs before the popup is asked to hide, so setInvisible isn't reached
      // if the handler throws.
      onPress();
      setInvisible();
    }}
    topRender={<GradientIcon style={styles.badge} />}
    title="deposit:etransfer_popup_title"
    textKey="deposit:etransfer_popup_description"
    buttonText="deposit:back_to_wallets"
  />
);

const styles = StyleSheet.create({ badge: { marginVertical: 0, transform: [{ scale: 0.6 }] } });
