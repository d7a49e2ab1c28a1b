import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { COLORS } from '@/config/theme';
import { i18n } from '@/translations';

/** Covers the card of a stake while the exchange works on it. */
export const Working = () => (
  <View style={styles.layer}>
    <ActivityIndicator
      accessibilityLabel={i18n.t('spoken:please_wait')}
      size="large"
      color={COLORS.PICTON_BLUE}
    />
  </View>
);

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.WHITE_06,
  },
});
