/*
 * Renders two paragraphs, a subtitle and a list of bullet points, all in the one colour that the
 * caller can choose.
 */
import { StyleSheet, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { BulletPoint } from '@/components/text/bullet_point';
import { COLORS, FONTS, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';

/**
 * `as const` keeps the exact strings as types, so that they can be checked as translation keys.
 * They also serve as React keys and must therefore differ from each other.
 */
const ROWS = [
  'verify_identity:trusted.row1',
  'verify_identity:trusted.row2',
  'verify_identity:trusted.row3',
  'verify_identity:trusted.row4',
] as const;

/** Explains what a trusted contact is and whom to choose. */
export function TrustedExplanation({ color = COLORS.HAITI }: { color?: string }) {
  const text = [styles.text, { color }];
  const strong = [styles.strong, { color }];
  // The first title and description are nested in one text, so they run on in the same paragraph
  // instead of being separated by the gap.
  return (
    <View style={styles.texts}>
      <BaseText style={text}>
        <BaseText textKey="verify_identity:trusted.title1" style={strong} />
        <BaseText textKey="verify_identity:trusted.description1" style={text} />
      </BaseText>
      <BaseText textKey="verify_identity:trusted.description2" style={text} />
      <BaseText textKey="verify_identity:trusted.title2" style={strong} />
      {ROWS.map((row) => (
        <BulletPoint key={row} textKey={row} color={color} style={text} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { gap: scaleHeight(12) },
  text: TEXT.body,
  strong: { ...TEXT.body, fontFamily: FONTS.SEMI },
});
