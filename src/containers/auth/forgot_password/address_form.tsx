import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import { BaseInput } from '@/components/inputs/base_input';
import { BaseText } from '@/components/text/base_text';
import { scaleHeight } from '@/platform/scale';
import type { AnyText } from '@/translations';
import { pageStyles } from '../sign_up/page_styles';
import { getEmailValidationError } from '../validators';

type Props = { email: string; setEmail: (email: string) => void; submit: () => void };

export function AddressForm({ email, setEmail, submit }: Props) {
  const field = useRef<TextInput>(null);
  const [error, setError] = useState<AnyText>('');

  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus());
    return () => clearTimeout(timer);
  }, []);

  return (
    <>
      <BaseText accessibilityRole="header" textKey="forgot_password:title" style={pageStyles.title} />
      <BaseText textKey="forgot_password:description" style={pageStyles.text} />
      <BaseInput
        refProp={field}
        label="forgot_password:email"
        placeholder=""
        value={email}
        onChangeText={(text) => setEmail(text.trim())}
        onFocus={() => setError('')}
        onBlur={() => setError(getEmailValidationError(email))}
        onSubmitEditing={submit}
        errorMessage={error}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="done"
        wrapperStyle={styles.field}
      />
    </>
  );
}

const styles = StyleSheet.create({ field: { marginTop: scaleHeight(50) } });
