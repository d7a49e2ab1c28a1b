import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/spinner';
import { COLORS } from '@/config/theme';

/** Dimmed layer with a spinner. It blocks all touches on the screen below it. */
export const BusyLayer = ({ children }: PropsWithChildren) => (
  <View aria-modal accessibilityViewIsModal style={styles.layer}>
    <Spinner />
    {children}
  </View>
);

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: `${COLORS.BLACK}99`,
  },
});
