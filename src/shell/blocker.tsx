import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/spinner/spinner';
import { BaseText } from '@/components/text/base_text';
import { TEXT } from '@/config/theme';
import { useBackHandler } from '@/listeners/use_back_handler';
import { useNetwork } from '@/listeners/use_network';
import { useStores } from '@/stores/context';

/** Blocks all touches while a screen waits for the engine, and shows a text if the phone is offline. */
export const Blocker = observer(() => {
  const { isConnected } = useNetwork(); // subscribed even while hidden, because the first value comes late
  return useStores().utilsStore.isAppBlocked ? <BlockerLayer isConnected={isConnected} /> : null;
});

function BlockerLayer({ isConnected }: { isConnected: boolean }) {
  const { cancelLoaders } = useStores().utilsStore;
  useBackHandler(() => {
    cancelLoaders();
    return true; // Stays on the screen. The response may also go back, which would then close two screens.
  });
  return (
    // Without `collapsable={false}`, phones would skip this transparent view, and touches would reach the screen.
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
