import { StyleSheet } from 'react-native';
import { GradientIcon } from '@/components/gradient_icon/gradient_icon';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS } from '@/config/theme';
import { i18n } from '@/translations';
import { pageStyles } from '../sign_up/page_styles';

export const CheckEmail = ({ email }: { email: string }) => (
  <>
    <GradientIcon />
    <BaseText accessibilityRole="header" textKey="forgot_password:check_email" style={pageStyles.title} />
    <BaseText style={pageStyles.text}>
      {i18n.t('forgot_password:sentence1')}
      <BaseText style={[pageStyles.text, styles.address]}>{email}</BaseText>
      {i18n.t('forgot_password:sentence2')}
    </BaseText>
    <BaseText textKey="forgot_password:desc2" style={pageStyles.text} />
  </>
);

const styles = StyleSheet.create({ address: { color: COLORS.HAITI, fontFamily: FONTS.MEDIUM } });
