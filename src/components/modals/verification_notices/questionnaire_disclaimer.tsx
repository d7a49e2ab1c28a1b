/*
 * Introduces the assessment in a persistent `Notice`: a paragraph with a help link, a plain
 * paragraph and a marked warning. Being persistent, it ignores swipes and taps on the backdrop, so
 * the user leaves it through the start button or the close button.
 */
import { StyleSheet, View } from 'react-native';
import { Notice, noticeStyles } from '@/components/notice/notice';
import { AboutAssessment } from '@/components/notice/text_link';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';

/**
 * `onHide` is reached through the close button alone, because the notice is persistent. `onPress`
 * starts the assessment and doesn't hide the notice.
 */
type Props = { isVisible: boolean; onPress: () => void; onHide: () => void };

/**
 * Drawn as text inside the round badge, so no icon is needed.
 */
const MARK = '!';

/** Shown before the questionnaire that assesses whether trading suits the user. Explains its purpose. */
export const QuestionnaireDisclaimer = ({ isVisible, onPress, onHide }: Props) => (
  <Notice
    isPersistent
    isVisible={isVisible}
    title="verify_identity:appropriateness_questionnaire"
    onHide={onHide}
    button={{ text: 'verify_identity:start_assessment', onPress }}
  >
    <AboutAssessment textKey="verify_identity:disclaimer_questionnaire_desc1" />
    <BaseText textKey="verify_identity:disclaimer_questionnaire_desc2" style={noticeStyles.text} />
    <View style={styles.warning}>
      <View style={styles.badge}>
        <BaseText style={styles.mark}>{MARK}</BaseText>
      </View>
      <BaseText style={styles.text}>
        {i18n.t('verify_identity:disclaimer_questionnaire_desc3').replaceAll('\n', ' ')}
      </BaseText>
    </View>
  </Notice>
);

/**
 * The warning is a row in which `flex: 1` gives the text the width left by the badge, so that it
 * wraps there. This is also why line breaks in the translation are replaced by spaces: "a\nb"
 * becomes "a b" and breaks only where the column ends.
 */
const styles = StyleSheet.create({
  warning: {
    flexDirection: 'row',
    gap: scaleWidth(10),
    padding: scaleHeight(12),
    borderRadius: scaleHeight(10),
    backgroundColor: COLORS.TREE_POPPY_01,
  },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(22),
    height: scaleHeight(22),
    borderRadius: scaleHeight(11),
    backgroundColor: COLORS.TREE_POPPY,
  },
  mark: { ...TEXT.label, fontFamily: FONTS.BOLD },
  text: { ...TEXT.detail, flex: 1 },
});
