/*
 * Puts a translated reason below the same header that the amount page uses. No amount is passed,
 * so the header shows just the title and its close button.
 */
import { StyleSheet } from 'react-native';
import { EmptyNotice } from '@/components/empty_notice';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { scaleHeight } from '@/platform/scale';
import type { TextKey } from '@/translations';
import { FiatHeader } from './fiat_header';

/** Page that explains why a deposit or withdrawal isn't possible. */
export const FiatUnavailable = ({ title, reason }: { title: TextKey; reason: TextKey }) => (
  <BaseWrapper header={<FiatHeader title={title} />}>
    <EmptyNotice textKey={reason} style={styles.reason} />
  </BaseWrapper>
);

const styles = StyleSheet.create({
  reason: { marginTop: scaleHeight(80) },
});
