import { observer } from 'mobx-react-lite';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { FieldFocus } from '@/components/inputs/use_field_focus';
import { LayerHost } from '@/components/overlays/layer_host';
import { useStores } from '@/stores/context';
import { Blocker } from './blocker';
import { BottomSheetChooser } from './bottom_sheet_chooser/bottom_sheet_chooser';
import { BottomSheetProductChooser } from './bottom_sheet_product_chooser/bottom_sheet_product_chooser';
import { InAppMessage } from './in_app_message/in_app_message';
import { InAppUpdateModal } from './in_app_update_modal/in_app_update_modal';
import { Loader } from './loader/loader';
import { TopNotification } from './top_notification';
import { VerificationCodeModal } from './verification_code_modal/verification_code_modal';
import { whenNeeded } from './when_needed';

const Chooser = whenNeeded(
  (utils) => utils.chooserData.data.length,
  () => BottomSheetChooser,
);
const ProductChooser = whenNeeded(
  (utils) => utils.isProductChooserVisible,
  () => BottomSheetProductChooser,
);
const UpdatePrompt = whenNeeded(
  (utils) => utils.inAppUpdateModalVisible,
  () => InAppUpdateModal,
);
const TopMessage = whenNeeded(
  (utils) => utils.topMessageKey,
  () => InAppMessage,
);
const Notification = whenNeeded(
  (utils) => utils.topNotification,
  () => TopNotification,
);
const CodeSheet = whenNeeded(
  (utils) => utils.is2FAModalVisible,
  () => VerificationCodeModal,
);

/**
 * The order of everything that lies above the screens, from below:
 *
 * 1. the screens, modal routes included: the children
 * 2. every sheet and card, a screen's own as well as the two app-wide choosers, the latest on top
 * 3. the update prompt, which may be there to stay
 * 4. top message, top notification, loader, blocker
 * 5. the two-factor code sheet
 *
 * A sheet finds its place by itself: `LayerHost` draws the sheets of all that stands in it, and a sheet
 * outside of it is drawn where it stands.
 */
export const AppLayers = ({ children }: PropsWithChildren) => (
  <FieldFocus value={useStores().utilsStore.setIsAndroidFocus}>
    <View style={styles.app}>
      <Below>
        <LayerHost>
          {children}
          <Chooser />
          <ProductChooser />
        </LayerHost>
      </Below>
      <UpdatePrompt />
      <TopMessage />
      <Notification />
      <Loader />
      <Blocker />
      <CodeSheet />
    </View>
  </FieldFocus>
);

/** While something above takes every touch, Android's screen reader leaves out what lies below. */
const Below = observer(({ children }: PropsWithChildren) => {
  const { isLoaderVisible, isAppBlocked, is2FAModalVisible, inAppUpdateModalVisible } =
    useStores().utilsStore;
  const isCovered = isLoaderVisible || isAppBlocked || is2FAModalVisible || inAppUpdateModalVisible;
  return (
    <View
      collapsable={false} // see `LayerHost`
      importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
      style={styles.app}
    >
      {children}
    </View>
  );
});

const styles = StyleSheet.create({ app: { flex: 1 } });
