/*
 * Collects a user name and hands it to the next page as a route parameter. The name lives in a
 * MobX box that the input observes, while the error and the state of the list are React state.
 * With several stored users, the field acts as a button for a list that is passed to utilsStore.
 * Choosing a user there navigates at once, whereas the last entry turns the field into an ordinary
 * input.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, TouchableOpacity, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { ObservedInput } from '@/components/inputs/observed_input';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { useBiometryCheck } from '@/listeners/use_biometry_check';
import type { RouteParams } from '@/navigation/routes/route_params';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight } from '@/platform/scale';
import { getUsernameValidationError } from '@/services/validators';
import { useStores } from '@/stores/context';
import { type AnyText, i18n, phrase } from '@/translations';
import { AuthPage } from '../page/auth_page';
import { QuestionButton } from '../page/question_button';
import { ChooserArrow } from './chooser_arrow';
import { Greeting } from './greeting';

const { SIGN_IN_BIOMETRICS, SIGN_UP } = SCREENS_CONFIG.AUTH;

/** First page of the sign-in, which asks for the user name. */
export const SignIn = observer(() => {
  const { authStore, utilsStore } = useStores();
  const navigation = useAppNavigation();
  const { disableBackButton } = useRoute<RouteProp<RouteParams, 'SignIn'>>().params ?? {};
  const field = useRef<TextInput>(null);
  // The initializer runs in the first render only, so a later change of authStore.userName doesn't
  // overwrite what the user has typed.
  const [typed] = useState(() => observable.box(authStore.userName));
  // Trims on each change, so "olivia " enters the box as "olivia" and a lone space counts as no
  // name.
  const setUserName = (text: string) => runInAction(() => typed.set(text.trim()));
  const [error, setError] = useState<AnyText>('');
  // Two or more users are needed for a list: with one user, 1 > 1 is false and the field is
  // editable from the start. Once typeAnother has set this to false, it stays so until the page is
  // mounted again.
  const [isChooser, setIsChooser] = useState(authStore.users.length > 1);
  const [isOpen, setIsOpen] = useState(false);
  useBiometryCheck();

  const next = () => {
    const userName = typed.get();
    // Only an empty name stops the user here, so the validator is called just for the text of that
    // error.
    if (userName) navigation.navigate(SIGN_IN_BIOMETRICS, { userName });
    else setError(getUsernameValidationError(userName));
  };

  // Passes the name to the route directly instead of reading it back from the box. The box is
  // still updated, so that the list marks this user when it is opened again.
  const choose = (chosen: string) => {
    setUserName(chosen);
    navigation.navigate(SIGN_IN_BIOMETRICS, { userName: chosen });
  };
  const typeAnother = () => {
    setIsChooser(false);
    setUserName('');
    setTimeout(() => field.current?.focus(), 100); // The user name field must become editable before it can get focus.
  };
  // Builds the rows at the time of the press, so they show the current users and mark the current
  // name. The comparison ignores case: "Olivia" in the box marks the user "olivia". The arrow
  // turns back only when the close callback runs.
  const openChooser = () => {
    setIsOpen(true);
    utilsStore.setChooserData({
      title: 'sign_in:choose_username',
      onCloseChooserCallback: () => setIsOpen(false),
      data: [
        ...authStore.users.map((user) => ({
          title: phrase(user.userName),
          active: user.userName.toLowerCase() === typed.get().toLowerCase(),
          onPress: () => choose(user.userName),
        })),
        {
          title: 'sign_in:add_user',
          iconType: 'feather',
          iconName: 'plus-circle',
          withoutArrow: true,
          onPress: typeAnother,
        },
      ],
    });
  };

  // While the list is in use, the input is disabled and has no tab stop, which leaves the press to
  // the button around it. When the button goes away, React mounts a new input, because the element
  // type at this place changes. The name survives this, as the box belongs to the page.
  const input = (
    <ObservedInput
      refProp={field}
      label="sign_in:username_label"
      placeholder="sign_in:username_placeholder"
      value={typed}
      onChangeText={setUserName}
      onFocus={() => setError('')}
      errorMessage={error}
      disabled={isChooser}
      autoCapitalize="none"
      autoCorrect={false}
      keyboardType="email-address"
      returnKeyType="next"
      tabIndex={isChooser ? -1 : undefined}
    >
      {isChooser ? <ChooserArrow isUp={isOpen} /> : null}
    </ObservedInput>
  );

  return (
    <AuthPage hasLogo hideBackButton={disableBackButton}>
      <Greeting text="sign_in:subtitle" />
      <View style={styles.field}>
        {isChooser ? (
          <TouchableOpacity
            accessibilityLabel={i18n.t('sign_in:choose_username')}
            accessibilityRole="button"
            activeOpacity={0.7}
            onPress={openChooser}
          >
            {input}
          </TouchableOpacity>
        ) : (
          input
        )}
      </View>
      <BaseButton gradient text="common:next" onPress={next} />
      <View style={styles.footer}>
        <QuestionButton
          question="sign_in:footer_title"
          answer="sign_in:footer_button"
          onPress={() => navigation.navigate(SIGN_UP)}
        />
      </View>
    </AuthPage>
  );
});

const styles = StyleSheet.create({
  field: { marginTop: scaleHeight(60), marginBottom: scaleHeight(40) },
  footer: { marginTop: 'auto', paddingTop: scaleHeight(30) },
});
