/*
 * Lays out four text fields and a dropdown for the details of a person. It holds no values itself:
 * the texts and the relationship come from `form`, and each edit goes back through `change` as a
 * partial update. The refs exist so that the keyboard's submit key can move from one field to the
 * next, in the order in which the fields are rendered.
 */
import { useRef } from 'react';
import { type TextInput, View } from 'react-native';
import { BaseInput } from '@/components/inputs/base_input';
import { Dropdown } from '@/shared/people/personal_data/dropdown/dropdown';
import { useChoice } from '@/shared/people/personal_data/dropdown/use_choice';
import { relationships, transformRelationship } from '@/shared/people/personal_data/pick_lists/ranges';
import type { AnyText } from '@/translations';
import { stepStyles } from '../page/step_styles';
import type { TrustedContactForm } from './trusted_contact_form';

type Props = {
  form: TrustedContactForm;
  change: (changed: Partial<TrustedContactForm>) => void;
  emailError: AnyText;
  clearEmailError: () => void;
  checkEmail: () => void;
};

type Field = 'firstName' | 'lastName' | 'email' | 'phoneNumber';

/**
 * `as const` keeps the labels and keyboard types as literal types, which the props of `BaseInput`
 * can be checked against.
 */
const FIELD_PROPS = {
  firstName: { label: 'sign_up:name_label', maxLength: 32 },
  lastName: { label: 'sign_up:surname_label', maxLength: 32 },
  email: { label: 'sign_up:email_label', maxLength: 64, keyboardType: 'email-address' },
  phoneNumber: { label: 'verify_identity:trusted.phone', maxLength: 32, keyboardType: 'phone-pad' },
} as const;

/** Fields for a trusted contact's name, email address, phone number and relationship to the user. */
export function PersonStep({ form, change, emailError, clearEmailError, checkEmail }: Props) {
  // A ref rather than state, because storing an input must not cause a render. React may set an
  // entry to null when the input unmounts, hence the optional call to `focus`.
  const inputs = useRef<Partial<Record<Field, TextInput | null>>>({});
  const { rotation, choose } = useChoice();

  // A plain function that returns an element, not a component. A component defined here would be a
  // new type on each render, so React would remount the input and it would lose focus while the
  // user types. With `next`, submitting keeps the keyboard open and focuses that field; without
  // it, as for the phone number, submitting closes the keyboard. The email field also hides its
  // error on focus and checks the address on blur.
  const field = (name: Field, next?: Field) => (
    <BaseInput
      {...FIELD_PROPS[name]}
      refProp={(input) => {
        inputs.current[name] = input;
      }}
      placeholder="verify_identity:trusted.placeholder"
      value={form[name]}
      onChangeText={(text) => change({ [name]: text })}
      autoCapitalize="none"
      autoCorrect={false}
      returnKeyType={next ? 'next' : 'done'}
      submitBehavior={next ? 'submit' : 'blurAndSubmit'}
      onSubmitEditing={() => next && inputs.current[next]?.focus()}
      isOnDark
      {...(name === 'email' && { errorMessage: emailError, onFocus: clearEmailError, onBlur: checkEmail })}
    />
  );
  return (
    <View style={stepStyles.fields}>
      {field('firstName', 'lastName')}
      {field('lastName', 'email')}
      {field('email', 'phoneNumber')}
      {field('phoneNumber')}
      <Dropdown
        label="verify_identity:trusted.relationship_label"
        value={transformRelationship(form.relationship)}
        rotation={rotation}
        onPress={() =>
          choose({
            title: 'verify_identity:trusted.relationship',
            items: relationships,
            active: form.relationship,
            // Goes through the same `change` as the text fields, so the other values are kept.
            onChoose: (relationship) => change({ relationship }),
          })
        }
      />
    </View>
  );
}
