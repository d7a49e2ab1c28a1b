import { StyleSheet } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { INK, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import type { TextKey } from '@/translations';
import { FiatHeader } from './fiat_header';

/** Page that explains why a deposit or withdrawal isn't possible. */
export const FiatUnavailable = ({ title, reason }: { title: TextKey; reason: TextKey }) => (
  <BaseWrapper header={<FiatHeader title={title} />}>
    <BaseText textKey={reason} style={styles.reason} />
  </BaseWrapper>
);

const styles = StyleSheet.create({
  reason: { ...TEXT.body, marginTop: scaleHeight(80), textAlign: 'center', color: INK.quiet },
});
