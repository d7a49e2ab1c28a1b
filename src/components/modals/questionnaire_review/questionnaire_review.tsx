/*
 * Picks the body of a failed trading assessment from `isFinal` and hands it, together with the
 * caller's props, to `AssessmentReview`. The title is set after the spread, so it wins over a
 * title among those props. Texts read through `i18n.t` are looked up on each render, not once at
 * load.
 */
import { StyleSheet } from 'react-native';
import { FONTS, INK, TEXT } from '@/config/theme';
import { i18n } from '@/translations';
import { noticeStyles } from '../../notice/notice';
import { AboutAssessment, SupportLink } from '../../notice/text_link';
import { BaseText } from '../../text/base_text';
import { AssessmentReview, type ReviewProps } from './assessment_review';

/** Shown if the user's answers to the questionnaire suggest that trading doesn't suit the user. */
export const QuestionnaireReview = (props: ReviewProps) => (
  <AssessmentReview {...props} title="verify_identity:questionnaire_review.title">
    {props.isFinal ? <FailedFinally /> : <Failed />}
  </AssessmentReview>
);

/**
 * Body while `isFinal` is false. It has no support link, unlike the final one.
 */
const Failed = () => (
  <>
    <AboutAssessment textKey="verify_identity:questionnaire_review.desc1" />
    <BaseText textKey="verify_identity:questionnaire_review.desc2" style={noticeStyles.text} />
    <BaseText textKey="verify_identity:questionnaire_review.desc3" style={noticeStyles.text} />
  </>
);

/**
 * Body once `isFinal` is true. JSX drops the line breaks between the pieces of a paragraph, so the
 * spaces around the emphasised words and before the support link must come from the translations.
 */
const FailedFinally = () => (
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

/**
 * The spread comes first so that the font and colour after it win over those of the body style.
 */
const styles = StyleSheet.create({ strong: { ...TEXT.body, fontFamily: FONTS.SEMI, color: INK.quiet } });
