import { StyleSheet, View } from 'react-native';
import type { UserVerifyRequest } from '@/api/records/user';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK_ON_DARK, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { ReviewBoxes, type ReviewedPart } from '@/shared/people/personal_data/review/review_boxes';
import { VerifyStep } from '../verify_identity/verify_step';

type Props = {
  /** Request with all answers. The app sends it after the user has reviewed them. */
  request: UserVerifyRequest;
  setStep: (step: VerifyStep) => void;
};

const STEPS: Record<ReviewedPart, VerifyStep> = {
  personal: VerifyStep.Name,
  contact: VerifyStep.UserAddress,
  employment: VerifyStep.AdditionalInformation,
  finances: VerifyStep.FinancialInformation,
};

/** Shows all answers before the app sends them. Each group of answers has a button for changing them. */
export const ReviewInformation = ({ request, setStep }: Props) => (
  <View>
    <BaseText textKey="verify_identity:review.title" style={styles.title} />
    <ReviewBoxes profile={request} edit={(part) => setStep(STEPS[part])} />
    <BaseText textKey="verify_identity:confirm_disclaimer" style={styles.disclaimer} />
  </View>
);

const styles = StyleSheet.create({
  title: { ...TEXT.row, marginBottom: scaleHeight(20), color: COLORS.WHITE },
  disclaimer: { ...TEXT.caption, color: INK_ON_DARK.quiet },
});
