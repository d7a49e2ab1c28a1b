/*
 * Shows a form in two steps on one route and switches between them with `isAtAddress`. The entered
 * values live in `useTrustedContactForm`, above both steps, so they survive going forward and
 * back. The footer's button leads from the person to the address once the person's details are
 * complete and the email address is valid, and then saves. Going back from the address returns to
 * the person, and going back from the person leaves the screen.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackButton } from '@/components/buttons/back_button';
import { BaseButton } from '@/components/buttons/base_button';
import { BaseText } from '@/components/text/base_text';
import { Question } from '@/components/text/question';
import { COLORS, INK_ON_DARK, SIZES, TEXT } from '@/config/theme';
import type { RouteParams } from '@/navigation/routes/route_params';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { animateLayout } from '@/platform/layout_animation';
import { scaleHeight } from '@/platform/scale';
import { Address } from '@/shared/people/personal_data/address/address';
import { isAddressComplete } from '@/shared/people/personal_data/address/address_record';
import { DarkPage } from '../page/dark_page';
import { useStepBack } from '../page/use_step_back';
import { PersonStep } from './person_step';
import { isPersonComplete } from './trusted_contact_form';
import { useTrustedContactForm } from './use_trusted_contact_form';

/**
 * Form for a trusted contact, whom the exchange may contact about the user. The first step asks for the contact's
 * personal details, and the second step asks for the contact's address.
 */
export function AddTrustedContact() {
  const { contact, next } = useRoute<RouteProp<RouteParams, 'AddTrustedContact'>>().params;
  const navigation = useAppNavigation();
  // The rest, `email`, holds `emailError`, `clearEmailError` and `checkEmail`, which `PersonStep`
  // takes as props under the same names.
  const { form, change, save, ...email } = useTrustedContactForm(contact, next);
  const [isAtAddress, setIsAtAddress] = useState(false);

  const goTo = (address: boolean) => {
    // The animation is requested before the state changes, because it applies to the layout update
    // that follows.
    animateLayout();
    setIsAtAddress(address);
  };
  const back = () => (isAtAddress ? goTo(false) : navigation.goBack());
  // Receives the same `back` function as the header's button, so both ways back lead to the same
  // place.
  useStepBack(back, isAtAddress);
  // 'Next' can be enabled while the email address is invalid, because `emailError` stays empty
  // until the address has been checked. Pressing it therefore calls `checkEmail`, which reveals
  // the error and blocks the step. For 'ann@example', the first press shows the error, and the
  // button is then disabled until the text is corrected.
  const footer = isAtAddress ? (
    <BaseButton
      gradient
      isOnDark
      text={contact ? 'common:edit' : 'common:create'}
      disabled={!isAddressComplete(form.address)}
      onPress={save}
    />
  ) : (
    <BaseButton
      gradient
      isOnDark
      text="common:next"
      disabled={!isPersonComplete(form) || email.emailError !== ''}
      onPress={() => email.checkEmail() && goTo(true)}
    />
  );
  const header = (
    <View style={styles.header}>
      <Question textKey="verify_identity:trusted.add_title" style={styles.title} />
      <BackButton arrowStyle={styles.white} onPress={back} />
    </View>
  );
  // The changed key makes React mount a new `DarkPage` for each step instead of updating the old
  // one, so no state inside the page carries over. The form's values are kept outside it and
  // aren't affected.
  return (
    <DarkPage key={String(isAtAddress)} header={header} footer={footer}>
      <BaseText textKey="verify_identity:trusted.add_subtitle" style={styles.subtitle} />
      {isAtAddress ? (
        <>
          <Address withoutTitle address={form.address} setAddress={(address) => change({ address })} />
          <BaseText textKey="verify_identity:trusted.disclaimer" style={styles.disclaimer} />
        </>
      ) : (
        <PersonStep form={form} change={change} {...email} />
      )}
    </DarkPage>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: SIZES.HEADER_TOP + scaleHeight(34) },
  title: { ...TEXT.title, marginTop: SIZES.HEADER_TOP - 3, textAlign: 'center', color: COLORS.WHITE },
  white: { color: COLORS.WHITE },
  subtitle: { ...TEXT.body, marginBottom: scaleHeight(34), textAlign: 'center', color: INK_ON_DARK.quiet },
  disclaimer: { ...TEXT.caption, marginTop: scaleHeight(24), color: INK_ON_DARK.quiet },
});
