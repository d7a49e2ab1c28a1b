/*
 * Puts an introduction above the shared assessment and hands it `finalAction` as `finish`. The
 * step keeps no state of its own.
 */
import { StyleSheet } from 'react-native';
import { QuestionnaireReview } from '@/components/modals/questionnaire_review/questionnaire_review';
import { BaseText } from '@/components/text/base_text';
import { TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { Assessment } from '@/shared/people/assessment/assessment';

/** Questionnaire that assesses whether trading is suitable for the user. */
export const QuestionnaireStep = ({ finalAction }: { finalAction: () => Promise<void> }) => (
  <>
    <BaseText textKey="verify_identity:questionnaire_title" style={styles.introduction} />
    <Assessment flag="APPROPRIATENESS" finish={finalAction} Review={QuestionnaireReview} />
  </>
);

/**
 * Sets no colour, whereas `stepStyles.title` sets white for a dark background. Check the contrast
 * before moving this text to a dark page.
 */
const styles = StyleSheet.create({
  introduction: { ...TEXT.body, marginBottom: scaleHeight(24), textAlign: 'center' },
});
