/*
 * Fills a `Notice` with one flowing paragraph and a highlighted warning below it. The paragraph
 * alternates translated pieces with a recovery link and a support link, all nested in one text so
 * that they wrap together. The spaces around the links have to come from the translations.
 */
import { StyleSheet, View } from 'react-native';
import { Notice, noticeStyles } from '@/components/notice/notice';
import { SupportLink, TextLink } from '@/components/notice/text_link';
import { BaseText } from '@/components/text/base_text';
import { COLORS, TEXT } from '@/config/theme';
import { URLS } from '@/config/urls';
import { openUrl } from '@/platform/open_url';
import { scaleHeight } from '@/platform/scale';
import { i18n } from '@/translations';

/**
 * `onPress` belongs to the main button and `onHide` to the ways of dismissing the notice. The
 * button doesn't call `onHide`, so the parent has to hide the notice itself after a press.
 */
type Props = { isVisible: boolean; onPress: () => void; onHide: () => void };

/** Shown if an account with the same personal details already exists. */
export const AccountExistsModal = ({ isVisible, onPress, onHide }: Props) => (
  <Notice
    isVisible={isVisible}
    title="verify_identity:account_exists.title"
    onHide={onHide}
    button={{ text: 'verify_identity:account_exists.change_info', onPress }}
  >
    <BaseText style={noticeStyles.text}>
      {i18n.t('verify_identity:account_exists.desc1')}
      <TextLink textKey="verify_identity:account_exists.recover" onPress={() => void openUrl(URLS.recover)} />
      {i18n.t('verify_identity:account_exists.desc2')}
      <SupportLink />
      {i18n.t('verify_identity:account_exists.desc3')}
    </BaseText>
    <View style={styles.warning}>
      <BaseText textKey="verify_identity:account_exists.warning" style={styles.text} />
    </View>
  </Notice>
);

/**
 * The text style is for the warning only; the paragraph above uses the shared notice style.
 */
const styles = StyleSheet.create({
  warning: { padding: scaleHeight(12), borderRadius: scaleHeight(10), backgroundColor: COLORS.CATSKILL },
  text: { ...TEXT.detail, textAlign: 'center' },
});
