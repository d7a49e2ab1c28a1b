/*
 * Stacks a small label above its content and groups both into one element for screen readers.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { INK, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import type { AnyText } from '@/translations';

/**
 * The children are rendered unchanged, so a plain string must be wrapped in a text component.
 */
type Props = PropsWithChildren<{ label: AnyText; capitalize?: boolean }>;

/** Shows a value below its label. */
export const Fact = ({ label, capitalize, children }: Props) => (
  <View accessible style={styles.fact}>
    <BaseText capitalize={capitalize} textKey={label} style={styles.label} />
    {children}
  </View>
);

/**
 * `flex: 1` lets facts placed side by side share the width equally.
 */
const styles = StyleSheet.create({
  fact: { flex: 1, gap: scaleHeight(4) },
  label: { ...TEXT.caption, color: INK.quiet },
});
