import { StyleSheet } from 'react-native';
import { Assessment } from '@/components/assessment/assessment';
import { noticeStyles } from '@/components/notice/notice';
import { AboutAssessment, SupportLink } from '@/components/notice/text_link';
import { BaseText } from '@/components/text/base_text';
import { FONTS, INK, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { i18n } from '@/translations';

/** Whether trading suits the customer. */
export const QuestionnaireStep = ({ finalAction }: { finalAction: () => Promise<void> }) => (
  <>
    <BaseText textKey="verify_identity:questionnaire_title" style={styles.introduction} />
    <Assessment
      flag="APPROPRIATENESS"
      finish={finalAction}
      review={{
        title: 'verify_identity:questionnaire_review.title',
        failed: <Failed />,
        failedForGood: <FailedForGood />,
      }}
    />
  </>
);

const Failed = () => (
  <>
    <AboutAssessment textKey="verify_identity:questionnaire_review.desc1" />
    <BaseText textKey="verify_identity:questionnaire_review.desc2" style={noticeStyles.text} />
    <BaseText textKey="verify_identity:questionnaire_review.desc3" style={noticeStyles.text} />
  </>
);

const FailedForGood = () => (
  <>
    <AboutAssessment textKey="verify_identity:questionnaire_review.desc4" />
    <BaseText style={noticeStyles.text}>
      {i18n.t('verify_identity:questionnaire_review.desc5')}
      <BaseText textKey="verify_identity:questionnaire_review.desc6" style={styles.strong} />
      {i18n.t('verify_identity:questionnaire_review.desc7')}
    </BaseText>
    <BaseText textKey="verify_identity:questionnaire_review.desc8" style={noticeStyles.text} />
    <BaseText style={noticeStyles.text}>
      {i18n.t('verify_identity:questionnaire_review.desc9')}
      <SupportLink />
    </BaseText>
  </>
);

const styles = StyleSheet.create({
  introduction: { ...TEXT.body, marginBottom: scaleHeight(24), textAlign: 'center' },
  strong: { ...TEXT.body, fontFamily: FONTS.SEMI, color: INK.quiet },
});
