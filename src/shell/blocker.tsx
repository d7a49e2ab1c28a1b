import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/spinner/spinner';
import { BaseText } from '@/components/text/base_text';
import { TEXT } from '@/config/theme';
import { useBackHandler } from '@/listeners/use_back_handler';
import { useNetwork } from '@/listeners/use_network';
import { useStores } from '@/stores/context';

/** Takes every touch while a screen waits for the engine, and says so when it waits for the network. */
export const Blocker = observer(() => {
  const { isConnected } = useNetwork(); // followed all the time: a fresh listener knows nothing at first
  return useStores().utilsStore.isAppBlocked ? <Cover isConnected={isConnected} /> : null;
});

function Cover({ isConnected }: { isConnected: boolean }) {
  const { leaveCovers } = useStores().utilsStore;
  useBackHandler(() => {
    leaveCovers();
    return true; // whoever leaves the screen would be sent back once more by the answer
  });
  return (
    // a phone would leave out a view that shows nothing, and let the touches through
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
