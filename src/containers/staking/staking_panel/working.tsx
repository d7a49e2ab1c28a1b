import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/spinner/spinner';
import { COLORS } from '@/config/theme';

/** Covers the card of a stake while the exchange works on it. */
export const Working = () => (
  <View style={styles.layer}>
    <Spinner />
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
