import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/spinner';
import { BaseText } from '@/components/text/base_text';
import { TEXT } from '@/config/theme';
import { useBackHandler } from '@/listeners/use_back_handler';
import { useNetwork } from '@/listeners/use_network';
import { useStores } from '@/stores/context';

/** Blocks all touches while a screen waits for the engine, and shows a message if the phone is offline. */
export const Blocker = observer(() => {
  // Requests the network state even while touches aren't blocked, so that it is already known when the blocker appears.
  const { isConnected } = useNetwork();
  return useStores().utilsStore.isAppBlocked ? <BlockerLayer isConnected={isConnected} /> : null;
});

function BlockerLayer({ isConnected }: { isConnected: boolean }) {
  const { cancelLoaders } = useStores().utilsStore;
  useBackHandler(() => {
    cancelLoaders();
    // Stops the back button from closing the screen that waits for the engine. This screen may close itself when the
    // engine's reply arrives, and the app would then go back two screens.
    return true;
  });
  return (
    // `collapsable={false}` stops React Native from removing this transparent view. Without the view, touches would
    // reach the screen below.
    <View collapsable={false} aria-modal accessibilityViewIsModal style={styles.layer}>
      {isConnected ? null : <BaseText textKey="common:connecting" style={styles.text} />}
      <Spinner />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  text: { ...TEXT.label, marginBottom: 10 },
});
