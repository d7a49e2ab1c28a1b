/*
 * Shows the first step of the password reset, a heading and one email field. The parent holds the
 * address, and the form itself keeps only the error text. Leaving the field checks the address,
 * and returning to it clears the error.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { BaseInput } from '@/components/inputs/base_input';
import { useFocusAfter } from '@/components/inputs/use_focus_after';
import { BaseText } from '@/components/text/base_text';
import { headingStyles } from '@/components/text/heading_styles';
import { scaleHeight } from '@/platform/scale';
import { getEmailValidationError } from '@/services/validators';
import type { AnyText } from '@/translations';

type Props = {
  /**
   * Held by the parent because `CheckEmail` shows it after this form is gone.
   */
  email: string;
  /**
   * Receives the text without spaces at its ends: ' x@y ' arrives as 'x@y'.
   */
  setEmail: (email: string) => void;
  /**
   * The keyboard's submit key calls this even if the address is empty or invalid, so the caller
   * must check it, as `send` does.
   */
  submit: () => void;
  /** True while the request for a new password is in flight. The email address can't be edited during that time. */
  disabled: boolean;
};

export function AddressForm({ email, setEmail, submit, disabled }: Props) {
  const field = useFocusAfter(0);
  const [error, setError] = useState<AnyText>('');

  return (
    <>
      <BaseText accessibilityRole="header" textKey="forgot_password:title" style={headingStyles.title} />
      <BaseText textKey="forgot_password:description" style={headingStyles.text} />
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
        disabled={disabled}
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
