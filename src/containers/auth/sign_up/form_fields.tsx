/*
 * Draws the inputs of the sign-up form and links them through the return key of the keyboard.
 * Values and errors come from the props, and each event goes back to the owner with the name of
 * its field. The component itself keeps only references to the inputs, which it needs for moving
 * the focus.
 */
import { useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { BaseInput } from '@/components/inputs/base_input';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { Field, FormErrors, SignUpForm } from './sign_up_form';

/**
 * An edit calls change, gaining focus calls clearError and losing it calls check. An error
 * therefore disappears when the user returns to the field, and the field is checked again on
 * leaving it.
 */
type Props = {
  form: SignUpForm;
  errors: FormErrors;
  change: (field: Field, text: string) => void;
  clearError: (field: Field) => void;
  check: (field: Field) => void;
  /**
   * Called with each field's distance from the top of the form. The page uses it to scroll to a field with an error.
   */
  onPlace: (field: Field, top: number) => void;
};

/**
 * The keys are the field names, because the inputs look up their settings by name.
 */
const FIELD_PROPS = {
  firstName: { label: 'sign_up:name_label', placeholder: 'sign_up:name_placeholder', maxLength: 32 },
  lastName: { label: 'sign_up:surname_label', placeholder: 'sign_up:surname_placeholder', maxLength: 32 },
  userName: { label: 'sign_up:username_label', placeholder: 'sign_up:username_placeholder', maxLength: 32 },
  email: {
    label: 'sign_up:email_label',
    placeholder: 'sign_up:email_placeholder',
    maxLength: 64,
    keyboardType: 'email-address',
  },
  password: {
    label: 'sign_up:password_label',
    placeholder: 'sign_up:password_placeholder',
    maxLength: 64,
    secureTextEntry: true,
    hintMessage: 'default_errors:password_requirements',
    isHintHidden: true,
  },
  confirmation: {
    label: 'sign_up:conf_password_label',
    placeholder: 'sign_up:conf_password_placeholder',
    maxLength: 64,
    secureTextEntry: true,
  },
} as const;

const isPassword = (name: Field) => name === 'password' || name === 'confirmation';

export function FormFields({ form, errors, change, clearError, check, onPlace }: Props) {
  // A ref, since registering an input must not cause a render. An entry is missing before its
  // input mounts and null after it unmounts.
  const inputs = useRef<Partial<Record<Field, TextInput | null>>>({});

  // Called as a function, not used as a component: a component defined here would be a new type in
  // each render, and its input would remount and lose focus. The reported position is relative to
  // the direct parent. For the two names that is their own column, so both report 0, which is
  // right only while their row comes first.
  const field = (name: Field, next?: Field) => (
    <View
      onLayout={({ nativeEvent }) => onPlace(name, nativeEvent.layout.y)}
      style={isPassword(name) ? styles.twoLines : styles.oneLine}
    >
      <BaseInput
        {...FIELD_PROPS[name]}
        refProp={(input) => {
          inputs.current[name] = input;
        }}
        value={form[name]}
        onChangeText={(text) => change(name, text)}
        onFocus={() => clearError(name)}
        onBlur={() => check(name)}
        errorMessage={errors[name]}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType={next ? 'next' : 'done'}
        submitBehavior={next ? 'submit' : 'blurAndSubmit'}
        onSubmitEditing={() => next && inputs.current[next]?.focus()}
      />
    </View>
  );

  // The second argument must name the field that follows on the screen. The last field has none,
  // so its return key reads "done" and closes the keyboard, while the others keep the keyboard
  // open.
  return (
    <>
      <View style={styles.names}>
        <View style={styles.name}>{field('firstName', 'lastName')}</View>
        <View style={styles.name}>{field('lastName', 'userName')}</View>
      </View>
      {field('userName', 'email')}
      {field('email', 'password')}
      {field('password', 'confirmation')}
      {field('confirmation')}
    </>
  );
}

/** Reserve space for error messages. Otherwise, an error could move a button away while the user is pressing it. */
const ONE_LINE = scaleHeight(87);
/**
 * Used for both password fields. At a scale of 1, this gives 87 + 15 = 102.
 */
const TWO_LINES = ONE_LINE + scaleHeight(15);

const styles = StyleSheet.create({
  names: { flexDirection: 'row', gap: scaleWidth(20) },
  name: { flex: 1 },
  oneLine: { minHeight: ONE_LINE },
  twoLines: { minHeight: TWO_LINES },
});
