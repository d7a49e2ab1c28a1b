import { useState } from 'react';
import { Keyboard, StyleSheet, TouchableOpacity, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { Icons } from '@/components/icons/icons';
import { BaseInput } from '@/components/inputs/base_input';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, HIT_SLOP } from '@/config/theme';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleFont, scaleHeight } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { type AnyText, i18n } from '@/translations';
import { signInWithPassword } from '../session/sign_in_with_password';

export function PasswordStep({ userName }: { userName: string }) {
  const appStore = useStores();
  const navigation = useAppNavigation();
  const [password, setPassword] = useState('');
  const [error, setError] = useState<AnyText>('');

  const signIn = async () => {
    Keyboard.dismiss();
    setError('');
    const { next, problem } = await signInWithPassword(appStore, { userName, password });
    if (next === 'VerifyEmail') navigation.replace(next, { userName, password });
    if (next === 'VerificationCode') navigation.navigate(next);
    setError(problem ?? '');
  };

  return (
    <>
      <View style={styles.field}>
        <BaseInput
          label="sign_in:password_label"
          placeholder="sign_in:password_placeholder"
          value={password}
          onChangeText={(text) => setPassword(text.trim())}
          onFocus={() => setError('')}
          errorMessage={error}
          secureTextEntry
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="done"
        />
      </View>
      <View style={styles.row}>
        <TouchableOpacity
          accessibilityRole="button"
          activeOpacity={0.7}
          hitSlop={HIT_SLOP.MEDIUM}
          onPress={() => navigation.navigate('ForgotPassword')}
        >
          <BaseText textKey="sign_in:forgot_password" style={styles.link} />
        </TouchableOpacity>
        {password ? (
          <BaseButton
            gradient
            accessibilityLabel={i18n.t('start:sign_in')}
            onPress={signIn}
            style={styles.round}
            gradientStyle={styles.round}
          >
            <Icons type="ant" name="arrowright" size={24} color={COLORS.WHITE} />
          </BaseButton>
        ) : null}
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
  link: {
    color: COLORS.PICTON_BLUE,
    fontFamily: FONTS.MEDIUM,
    fontSize: scaleFont(15),
    lineHeight: scaleFont(20),
  },
  round: { width: scaleHeight(60), height: scaleHeight(60), borderRadius: scaleHeight(30) },
});
