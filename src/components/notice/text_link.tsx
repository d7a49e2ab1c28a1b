import { StyleSheet } from 'react-native';
import { INK, TEXT } from '@/config/theme';
import { URLS } from '@/config/urls';
import { composeMail } from '@/platform/mail';
import { openUrl } from '@/platform/open_url';
import { COMPANY, i18n, type TextKey } from '@/translations';
import { BaseText } from '../text/base_text';
import { noticeStyles } from './notice';

type Props = { textKey: TextKey; onPress: () => void };

/** Link within a paragraph. */
export const TextLink = ({ textKey, onPress }: Props) => (
  <BaseText accessibilityRole="link" textKey={textKey} onPress={onPress} style={styles.link} />
);

export const SupportLink = () => (
  <TextLink textKey="annual_review:support_email" onPress={() => void composeMail(COMPANY.supportEmail)} />
);

/**
 * Paragraph about the questionnaire that assesses whether trading or staking suits the user. Ends with a link to a help
 * article.
 */
export function AboutAssessment({ textKey }: { textKey: TextKey }) {
  const words = `${i18n.t(textKey)} `;
  return (
    <BaseText style={noticeStyles.text}>
      {words}
      <TextLink textKey="common:learn_more" onPress={() => void openUrl(URLS.questionnaire)} />
    </BaseText>
  );
}

const styles = StyleSheet.create({
  link: { ...TEXT.body, color: INK.link, textDecorationLine: 'underline' },
});
