/*
 * Asks for the password and sends it together with the user name from the props. Each edit goes
 * unchanged into a MobX box and decides whether the sign-in button is visible. Pressing the button
 * trims the text and awaits signInWithPassword, whose result leads to another page, an error below
 * the field, or neither.
 */
import { observable, runInAction } from 'mobx';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { signInWithPassword } from '@/actions/sign_in/sign_in_with_password';
import { LinkButton } from '@/components/buttons/link_button';
import { ObservedInput } from '@/components/inputs/observed_input';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight } from '@/platform/scale';
import { useStores } from '@/stores/context';
import type { AnyText } from '@/translations';
import { ArrowButton } from '../page/arrow_button';

const { FORGOT_PASSWORD, VERIFICATION_CODE, VERIFY_EMAIL } = SCREENS_CONFIG.AUTH;

export function PasswordStep({ userName }: { userName: string }) {
  const appStore = useStores();
  const navigation = useAppNavigation();
  // This component isn't an observer, so a change of the box alone doesn't render it again. The
  // button depends on canSend for that reason.
  const [typed] = useState(() => observable.box(''));
  const [canSend, setCanSend] = useState(false);
  const [error, setError] = useState<AnyText>('');

  const change = (text: string) => {
    runInAction(() => typed.set(text));
    // Tests the trimmed text, as that is what will be sent: three spaces keep the button hidden,
    // while "a " shows it.
    setCanSend(text.trim() !== '');
  };
  const signIn = async () => {
    const password = typed.get().trim();
    Keyboard.dismiss();
    // Removes the error of the previous attempt, which would otherwise stay visible during the new
    // one.
    setError('');
    const { next, problem } = await signInWithPassword(appStore, { userName, password });
    // The user can leave the page during the request. A late result must not navigate away from
    // wherever the user is by then.
    if (!navigation.isFocused()) return;
    // Replacing takes this page off the stack, so going back from the email page doesn't lead
    // here. The verification code page is put on top instead, and going back from it returns to
    // the password.
    if (next === VERIFY_EMAIL) navigation.replace(next, { userName, password });
    if (next === VERIFICATION_CODE) navigation.navigate(next);
    setError(problem ?? '');
  };

  return (
    <>
      <View style={styles.field}>
        <ObservedInput
          label="sign_in:password_label"
          placeholder="sign_in:password_placeholder"
          value={typed}
          onChangeText={change}
          onFocus={() => setError('')}
          errorMessage={error}
          secureTextEntry
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="done"
        />
      </View>
      <View style={styles.row}>
        <LinkButton
          isLarge
          text="sign_in:forgot_password"
          onPress={() => navigation.navigate(FORGOT_PASSWORD)}
        />
        {canSend ? <ArrowButton name="start:sign_in" onPress={signIn} /> : null}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  field: { marginTop: scaleHeight(60) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: scaleHeight(60),
    marginTop: scaleHeight(25),
  },
});
