import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { INK, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import type { TextKey } from '@/translations';

/** Group of settings with a title. */
export const Section = ({ title, children }: PropsWithChildren<{ title: TextKey }>) => (
  <View style={styles.section}>
    <BaseText capitalize accessibilityRole="header" textKey={title} style={styles.title} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { marginBottom: scaleHeight(20) },
  title: { ...TEXT.label, marginBottom: scaleHeight(4), color: INK.quiet },
});
