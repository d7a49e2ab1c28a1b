/*
 * Staking counterpart of the trading review: `isFinal` selects either a single paragraph or the
 * longer final body, and `AssessmentReview` receives it as its children. The closing sentence with
 * the support link reuses a `verify_identity` text, so a change to that translation shows up in
 * both reviews.
 */
import { StyleSheet } from 'react-native';
import { FONTS, INK, TEXT } from '@/config/theme';
import { i18n } from '@/translations';
import { noticeStyles } from '../../notice/notice';
import { AboutAssessment, SupportLink } from '../../notice/text_link';
import { BaseText } from '../../text/base_text';
import { AssessmentReview, type ReviewProps } from './assessment_review';

/** Shown if the user's answers to the questionnaire suggest that staking doesn't suit the user. */
export const QuestionnaireStakingReview = (props: ReviewProps) => (
  <AssessmentReview {...props} title="staking_questionnaire:title">
    {props.isFinal ? <FailedFinally /> : <AboutAssessment textKey="staking_questionnaire:desc1" />}
  </AssessmentReview>
);

/**
 * The emphasised words are nested inside the paragraph's text, so they wrap with it as one run.
 * Their surrounding spaces have to be part of the translated strings, as JSX adds none.
 */
const FailedFinally = () => (
  <>
    <AboutAssessment textKey="staking_questionnaire:desc2" />
    <BaseText style={noticeStyles.text}>
      {i18n.t('staking_questionnaire:desc3')}
      <BaseText textKey="staking_questionnaire:desc4" style={styles.strong} />
      {i18n.t('staking_questionnaire:desc5')}
    </BaseText>
    <BaseText style={noticeStyles.text}>
      {i18n.t('verify_identity:questionnaire_review.desc9')}
      <SupportLink />
    </BaseText>
  </>
);

/**
 * Keep the spread first: keys after it override the body style's own.
 */
const styles = StyleSheet.create({ strong: { ...TEXT.body, fontFamily: FONTS.SEMI, color: INK.quiet } });
