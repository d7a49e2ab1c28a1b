/*
 * Fills a dark page with a title and an explanation picked by `reason`, and puts a single button
 * in the footer that calls `leave`. Only the "verified" case also gets an icon.
 */
import { StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { GradientIcon } from '@/components/gradient_icon/gradient_icon';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK_ON_DARK, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { DarkPage } from '../page/dark_page';

/**
 * `reason` becomes part of the translation keys: "failed" looks up `nothing_due.failed` for the
 * title and `nothing_due.failed_text` for the explanation. A new reason therefore needs both
 * texts.
 */
type Props = { reason: 'verified' | 'under_review' | 'failed'; leave: () => void };

/** Explains why the user has no verification steps to complete. */
export const NothingDue = ({ reason, leave }: Props) => (
  <DarkPage footer={<BaseButton gradient text="verify_identity:go_to_markets" onPress={leave} />}>
    <View style={styles.page}>
      {reason === 'verified' ? <GradientIcon /> : null}
      <BaseText
        accessibilityRole="header"
        textKey={`verify_identity:nothing_due.${reason}`}
        style={styles.title}
      />
      <BaseText textKey={`verify_identity:nothing_due.${reason}_text`} style={styles.text} />
    </View>
  </DarkPage>
);

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', gap: scaleHeight(12) },
  title: { ...TEXT.heading, textAlign: 'center', color: COLORS.WHITE },
  text: { ...TEXT.body, textAlign: 'center', color: INK_ON_DARK.quiet },
});
