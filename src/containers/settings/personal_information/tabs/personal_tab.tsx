import { useState } from 'react';
import type { UserProfile } from '@/api/records/user';
import type { AnyText } from '@/translations';
import { getPhoneLock } from '../phone_lock';
import { PencilField } from './pencil_field';
import { ReadOnly } from './read_only';

type Props = {
  userData: UserProfile;
  phoneNumber: string;
  /** Error text for the phone number, shown after the field has lost focus. */
  phoneProblem: AnyText;
  setPhoneNumber: (phoneNumber: string) => void;
  is2FAEnabled: boolean;
};

/** Tab for the user's name, date of birth and phone number. Only the phone number can be edited. */
export function PersonalTab({ userData, phoneNumber, phoneProblem, setPhoneNumber, is2FAEnabled }: Props) {
  const lock = getPhoneLock(userData, is2FAEnabled);
  const [isLeft, setIsLeft] = useState(false);
  return (
    <>
      <ReadOnly label="verify_identity:name_step.first_name" value={userData.firstName} />
      <ReadOnly label="verify_identity:name_step.last_name" value={userData.lastName} />
      <ReadOnly label="verify_identity:date_of_birth" value={userData.dob} />
      <PencilField
        pencil="personal_information:change_phone"
        label="verify_identity:phone_number"
        value={phoneNumber}
        onChangeText={setPhoneNumber}
        onFocus={() => setIsLeft(false)}
        onBlur={() => setIsLeft(true)}
        errorMessage={isLeft ? phoneProblem : ''}
        disabled={lock !== ''}
        hintMessage={lock}
        keyboardType="phone-pad"
        autoComplete="tel"
      />
    </>
  );
}
