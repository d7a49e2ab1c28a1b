import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/icon_button';
import { ProgressBar } from '@/components/progress_bar';
import { BaseText } from '@/components/text/base_text';
import { Question } from '@/components/text/question';
import { COLORS, INK_ON_DARK, TEXT } from '@/config/theme';
import { belowStatusBar } from '@/platform/safe_area';
import { isNotchDevice, scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n, type TextKey } from '@/translations';
import { hasPreviousStep, VerifyStep } from './verify_step';

type Props = { step: VerifyStep; onResetStep: () => void };

const TITLES: Record<VerifyStep, TextKey> = {
  [VerifyStep.Name]: 'verify_identity:personal_information',
  [VerifyStep.Date]: 'verify_identity:personal_information',
  [VerifyStep.UserAddress]: 'verify_identity:contact_information',
  [VerifyStep.Phone]: 'verify_identity:contact_information',
  [VerifyStep.AdditionalInformation]: 'verify_identity:additional_information',
  [VerifyStep.FinancialInformation]: 'verify_identity:financial_information',
  [VerifyStep.ReviewInfo]: 'verify_identity:confirm',
  [VerifyStep.TrustedContact]: 'verify_identity:trusted_contact',
  [VerifyStep.Questionnaire]: 'verify_identity:questionnaire',
};

/** Shows the progress through the nine verification steps, and a button for going back or closing the page. */
export const Header = memo(function Header({ step, onResetStep }: Props) {
  const isCounted = step !== VerifyStep.ReviewInfo && step !== VerifyStep.Questionnaire;
  // A `Question` takes the screen reader's focus when it appears. The first steps already contain a `Question` below
  // the header. The title of these steps must therefore be plain text.
  const Title = step < VerifyStep.AdditionalInformation ? BaseText : Question;
  return (
    <View style={styles.bar}>
      {isCounted ? <ProgressBar progress={step} /> : null}
      <View style={styles.texts}>
        {isCounted ? (
          <BaseText style={styles.step}>{i18n.t('verify_identity:step_of', { step })}</BaseText>
        ) : null}
        <Title accessibilityRole="header" style={styles.title}>
          {i18n.t(TITLES[step]).replace('\n', ' ')}
        </Title>
      </View>
      <IconButton
        label={hasPreviousStep(step) ? 'spoken:back' : 'common:close'}
        name="close"
        size={12}
        box={30}
        color={COLORS.WHITE}
        background={COLORS.RHINO}
        onPress={onResetStep}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: scaleWidth(10),
    width: scaleWidth(347),
    minHeight: scaleHeight(88),
    marginTop: belowStatusBar(scaleHeight(isNotchDevice ? 30 : 20)),
    paddingHorizontal: scaleWidth(14),
    paddingVertical: scaleHeight(10),
    borderRadius: scaleHeight(16),
    backgroundColor: COLORS.BIG_STONE,
  },
  texts: { flex: 1, gap: scaleHeight(3) },
  step: { ...TEXT.caption, fontSize: scaleFont(11), color: INK_ON_DARK.quiet },
  title: { ...TEXT.title, color: COLORS.WHITE },
});
