import type { PropsWithChildren } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { COLORS } from '@/config/theme';
import { i18n } from '@/translations';

/** A dimmed layer with a spinner; it takes every touch meant for what lies below it. */
export const BusyLayer = ({ children }: PropsWithChildren) => (
  <View aria-modal style={styles.layer}>
    <ActivityIndicator
      accessibilityLabel={i18n.t('spoken:please_wait')}
      size="large"
      color={COLORS.PICTON_BLUE}
    />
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
