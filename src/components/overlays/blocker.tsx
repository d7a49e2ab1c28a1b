import { observer } from 'mobx-react-lite';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { COLORS, FONTS } from '@/config/theme';
import { useNetwork } from '@/listeners/use_network';
import { scaleFont } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { i18n, phrase } from '@/translations';
import { BaseText } from '../text/base_text';

/** Takes every touch while a screen waits for the engine, and says so when it waits for the network. */
export const Blocker = observer(() => {
  const { isConnected } = useNetwork(); // followed all the time: a fresh listener knows nothing at first
  if (!useStores().utilsStore.isAppBlocked) return null;
  return (
    <View aria-modal style={styles.layer}>
      {isConnected ? null : <BaseText textKey={phrase('Connecting...')} style={styles.text} />}
      <ActivityIndicator
        accessibilityLabel={i18n.t('spoken:please_wait')}
        size="large"
        color={COLORS.PICTON_BLUE}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  text: { marginBottom: 10, fontFamily: FONTS.MEDIUM, fontSize: scaleFont(14), lineHeight: scaleFont(18) },
});
