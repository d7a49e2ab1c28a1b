import { Image, StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { BaseButton } from '@/components/buttons/base_button';
import { Icons } from '@/components/icons/icons';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { COLORS, SIZES } from '@/config/theme';
import { useKeyboard } from '@/listeners/use_keyboard';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { platformOS } from '@/platform/os';
import { isNotchDevice, scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';
import { CheckboxModal } from '../sign_up_consent/checkbox_modal';
import { FormFields } from './form_fields';
import { PromoCode } from './promo_code';
import { SignUpFooter } from './sign_up_footer';
import { hasErrors } from './sign_up_form';
import { useSignUp } from './use_sign_up';

/** Opens an account; its e-mail address is confirmed on the next screen. */
export function SignUp() {
  const navigation = useAppNavigation();
  const { keyboardShown } = useKeyboard(true);
  const { promo, submit, isConsentVisible, hideConsent, register, ...fields } = useSignUp();
  return (
    <>
      <BaseWrapper
        backButton={!keyboardShown}
        bounces={false}
        contentContainerStyle={styles.content}
        header={
          keyboardShown ? (
            <View style={styles.clearance} />
          ) : (
            <Image accessibilityLabel="QOVA" source={images.qovaLabelBlack} style={styles.logo} />
          )
        }
        keyboardShouldPersistTaps="handled"
      >
        <FormFields {...fields} />
        <View style={styles.row}>
          <PromoCode {...promo} />
          <BaseButton
            gradient
            accessibilityLabel={i18n.t('sign_in:footer_button')}
            onPress={submit}
            style={styles.round}
            gradientStyle={styles.round}
          >
            <Icons type="ant" name="arrowright" size={24} color={COLORS.WHITE} />
          </BaseButton>
        </View>
        {hasErrors(fields.errors) ? null : (
          <SignUpFooter onSignIn={() => navigation.navigate('SignIn')} hasDisclaimer={!keyboardShown} />
        )}
      </BaseWrapper>
      <CheckboxModal isVisible={isConsentVisible} onHide={hideConsent} onPress={register} />
    </>
  );
}

const styles = StyleSheet.create({
  // level with the back button
  logo: { alignSelf: 'center', marginTop: scaleHeight(platformOS.isIOS ? 46 : 21), resizeMode: 'contain' },
  clearance: { height: SIZES.TOP_INSET },
  content: {
    paddingTop: scaleHeight(40),
    paddingHorizontal: scaleWidth(20),
    paddingBottom: scaleHeight(isNotchDevice ? 35 : 20),
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(20) },
  round: { width: scaleHeight(60), height: scaleHeight(60), borderRadius: scaleHeight(30) },
});
