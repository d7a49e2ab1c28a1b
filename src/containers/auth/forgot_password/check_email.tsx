/*
 * Confirms that the email was requested and repeats the address, so that the user can spot a
 * typing error. It keeps no state, and its parent adds the buttons below.
 */
import { StyleSheet } from 'react-native';
import { GradientIcon } from '@/components/gradient_icon/gradient_icon';
import { BaseText } from '@/components/text/base_text';
import { headingStyles } from '@/components/text/heading_styles';
import { Question } from '@/components/text/question';
import { COLORS, FONTS } from '@/config/theme';
import { scaleFont } from '@/platform/scale';
import { i18n } from '@/translations';

/**
 * The address is nested in the sentence so that it wraps with it. JSX adds no spaces here, so the
 * two translations must contain those around the address.
 */
export const CheckEmail = ({ email }: { email: string }) => (
  <>
    <GradientIcon />
    <Question textKey="forgot_password:check_email" style={headingStyles.title} />
    <BaseText style={headingStyles.text}>
      {i18n.t('forgot_password:sentence1')}
      <BaseText style={[headingStyles.text, styles.address]}>{email}</BaseText>
      {i18n.t('forgot_password:sentence2')}
    </BaseText>
    <BaseText textKey="forgot_password:desc2" style={[headingStyles.text, styles.advice]} />
  </>
);

const styles = StyleSheet.create({
  address: { color: COLORS.HAITI, fontFamily: FONTS.MEDIUM },
  advice: { fontSize: scaleFont(15) },
});
