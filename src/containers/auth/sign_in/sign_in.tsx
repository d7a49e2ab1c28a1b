import { type RouteProp, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, TouchableOpacity, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { BaseInput } from '@/components/inputs/base_input';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS } from '@/config/theme';
import type { RouteParams } from '@/navigation/routes/route_params';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { type AnyText, i18n, phrase } from '@/translations';
import { useBiometryCheck } from '../session/use_biometry_check';
import { getUsernameValidationError } from '../validators';
import { ChooserArrow } from './chooser_arrow';
import { SignInPage } from './sign_in_page';

/** The first step: who signs in. */
export const SignIn = observer(() => {
  const { authStore, utilsStore } = useStores();
  const navigation = useAppNavigation();
  const { disableBackButton } = useRoute<RouteProp<RouteParams, 'SignIn'>>().params ?? {};
  const field = useRef<TextInput>(null);
  const [userName, setUserName] = useState(authStore.userName);
  const [error, setError] = useState<AnyText>('');
  const [isChooser, setIsChooser] = useState(authStore.users.length > 1);
  const [isOpen, setIsOpen] = useState(false);
  useBiometryCheck();

  const next = () => {
    if (userName) navigation.navigate('SignInBiometrics', { userName });
    else setError(getUsernameValidationError(userName));
  };

  const choose = (chosen: string) => {
    setUserName(chosen);
    navigation.navigate('SignInBiometrics', { userName: chosen, shouldUpdateUserData: true });
  };
  const typeAnother = () => {
    setIsChooser(false);
    setUserName('');
    setTimeout(() => field.current?.focus(), 100); // once the field can be typed in
  };
  const openChooser = () => {
    setIsOpen(true);
    utilsStore.setChooserData({
      title: 'sign_in:choose_username',
      onCloseChooserCallback: () => setIsOpen(false),
      data: [
        ...authStore.users.map((user) => ({
          title: phrase(user.userName),
          active: user.userName.toLowerCase() === userName.toLowerCase(),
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

  const input = (
    <BaseInput
      refProp={field}
      label="sign_in:username_label"
      placeholder="sign_in:username_placeholder"
      value={userName}
      onChangeText={(text) => setUserName(text.trim())}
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
    </BaseInput>
  );

  return (
    <SignInPage subtitle="sign_in:subtitle" hideBackButton={disableBackButton}>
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
      <TouchableOpacity
        accessibilityRole="button"
        activeOpacity={0.7}
        onPress={() => navigation.navigate('SignUp')}
        style={styles.footer}
      >
        <BaseText textKey="sign_in:footer_title" style={styles.footerText} />
        <BaseText textKey="sign_in:footer_button" style={[styles.footerText, styles.link]} />
      </TouchableOpacity>
    </SignInPage>
  );
});

const styles = StyleSheet.create({
  field: { marginTop: scaleHeight(60), marginBottom: scaleHeight(40) },
  footer: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: scaleWidth(5),
    marginTop: 'auto',
    paddingTop: scaleHeight(30),
    paddingBottom: scaleHeight(14),
  },
  footerText: { color: COLORS.WATERLOO, fontSize: scaleFont(15), lineHeight: scaleFont(20) },
  link: { color: COLORS.PICTON_BLUE, fontFamily: FONTS.SEMI },
});
