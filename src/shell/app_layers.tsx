import { observer } from 'mobx-react-lite';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { FieldFocus } from '@/components/inputs/use_field_focus';
import { LayerHost } from '@/components/overlays/layer_host';
import { Shield } from '@/components/overlays/shield';
import { useStores } from '@/stores/context';
import { Blocker } from './blocker';
import { BottomSheetChooser } from './bottom_sheet_chooser';
import { BottomSheetProductChooser } from './bottom_sheet_product_chooser/bottom_sheet_product_chooser';
import { InAppMessage } from './in_app_message';
import { InAppUpdateModal } from './in_app_update_modal';
import { Loader } from './loader';
import { TopNotification } from './top_notification';
import { VerificationCodeModal } from './verification_code_modal';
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
 * Renders the layers of the app in this order, from bottom to top:
 *
 * 1. the screens of the navigator
 * 2. the sheets that these screens open, and the sheets for choosing an option or a product
 * 3. the prompt to update the app
 * 4. messages and notifications at the top of the window
 * 5. the loader, and the transparent layer that blocks all touches
 * 6. the sheet for two-factor codes
 *
 * A sheet inside `LayerHost` always appears in layer 2. Therefore, keep the update prompt and the sheet for two-factor
 * codes outside of `LayerHost`.
 */
export const AppLayers = ({ children }: PropsWithChildren) => (
  <FieldFocus value={useStores().utilsStore.setIsAndroidFocus}>
    <View style={styles.app}>
      <Screens>
        <LayerHost>
          {children}
          <Chooser />
          <ProductChooser />
        </LayerHost>
      </Screens>
      <UpdatePrompt />
      <TopMessage />
      <Notification />
      <Loader />
      <Blocker />
      <CodeSheet />
    </View>
  </FieldFocus>
);

/** Hides the screens from Android's screen reader while a layer above them blocks all touches. */
const Screens = observer(({ children }: PropsWithChildren) => {
  const { isLoaderVisible, isAppBlocked, is2FAModalVisible, inAppUpdateModalVisible } =
    useStores().utilsStore;
  const isWaiting = isLoaderVisible || isAppBlocked;
  const isCovered = isWaiting || is2FAModalVisible || inAppUpdateModalVisible;
  return (
    <View
      // Prevents React Native from rebuilding all screens when they are first hidden from screen readers.
      collapsable={false}
      importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
      style={styles.app}
    >
      {children}
      {/* When a request ends, its result may have changed the screen. */}
      <Shield key={String(isCovered)} isWaiting={isWaiting} />
    </View>
  );
});

const styles = StyleSheet.create({ app: { flex: 1 } });
