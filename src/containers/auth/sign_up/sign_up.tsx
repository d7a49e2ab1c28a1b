/*
 * Assembles the sign-up page and connects its parts to useSignUp, which holds the form and its
 * actions. Positions flow from the fields into a ref, and the hook receives a function that
 * scrolls to a field by using them. The arrow button calls submit, while register is left to the
 * consent dialog.
 */
import { useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { CheckboxModal } from '@/components/modals/checkbox_modal/checkbox_modal';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { useKeyboard } from '@/listeners/use_keyboard';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { ArrowButton } from '../page/arrow_button';
import { AuthPage } from '../page/auth_page';
import { FormFields } from './form_fields';
import { PromoCode } from './promo_code';
import { SignUpFooter } from './sign_up_footer';
import { type Field, hasErrors } from './sign_up_form';
import { useSignUp } from './use_sign_up';

/** Distance from the last text field to the bottom of the button below it. */
const BUTTON_BELOW = scaleHeight(130);
/** Space above a field that is scrolled into view. */
const SPACE_ABOVE = scaleHeight(16);

/** Page for creating an account. On the next page, the user confirms the email address. */
export function SignUp() {
  const navigation = useAppNavigation();
  const { keyboardShown } = useKeyboard(true);
  const scroll = useRef<ScrollView>(null);
  // Positions are read only when scrolling, so storing them in a ref avoids a render for each
  // layout event.
  const tops = useRef<Partial<Record<Field, number>>>({});
  // At a scale of 1, a field at 300 scrolls to 300 - 16 = 284. A field at 0 would give -16, which
  // is raised to 0, and one without a known position counts as 0.
  const showField = (field: Field) =>
    scroll.current?.scrollTo({ y: Math.max(0, (tops.current[field] ?? 0) - SPACE_ABOVE) });
  // Whatever isn't named here is passed on to FormFields, so a value added to the hook's result
  // ends up there too unless it is listed.
  const { promo, submit, isConsentVisible, hideConsent, register, ...fields } = useSignUp(showField);
  // An open keyboard hides the logo, the back button and the disclaimer to leave room for the
  // fields. Errors hide the whole footer.
  return (
    <>
      <AuthPage
        hasLogo={!keyboardShown}
        hideBackButton={keyboardShown}
        belowField={BUTTON_BELOW}
        refProp={scroll}
      >
        <FormFields
          {...fields}
          onPlace={(field, top) => {
            tops.current[field] = top;
          }}
        />
        <View style={styles.row}>
          <PromoCode {...promo} />
          <ArrowButton name="sign_in:footer_button" onPress={submit} />
        </View>
        {hasErrors(fields.errors) ? null : (
          <SignUpFooter
            onSignIn={() => navigation.navigate(SCREENS_CONFIG.AUTH.SIGN_IN)}
            hasDisclaimer={!keyboardShown}
          />
        )}
      </AuthPage>
      <CheckboxModal isVisible={isConsentVisible} onHide={hideConsent} onPress={register} />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(20) },
});
