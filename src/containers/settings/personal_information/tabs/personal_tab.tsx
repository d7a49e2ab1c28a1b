import type { UserProfile } from '@/api/records/user';
import { phoneLock, phoneTyped } from '../phone_rules';
import { PencilField } from './pencil_field';
import { ReadOnly } from './read_only';

type Props = {
  userData: UserProfile;
  phoneNumber: string;
  setPhoneNumber: (phoneNumber: string) => void;
  is2FAEnabled: boolean;
};

/** Who the person is, and their phone number, the only thing here that can change. */
export function PersonalTab({ userData, phoneNumber, setPhoneNumber, is2FAEnabled }: Props) {
  const lock = phoneLock(userData, is2FAEnabled);
  const edit = (text: string) => {
    const number = phoneTyped(text);
    if (number && number !== phoneNumber) setPhoneNumber(number);
  };
  return (
    <>
      <ReadOnly label="verify_identity:name_step.first_name" value={userData.firstName} />
      <ReadOnly label="verify_identity:name_step.last_name" value={userData.lastName} />
      <ReadOnly label="verify_identity:date_of_birth" value={userData.dob} />
      <PencilField
        pencil="personal_information:change_phone"
        label="verify_identity:phone_number"
        value={phoneNumber}
        onChangeText={edit}
        disabled={lock !== ''}
        hintMessage={lock}
        keyboardType="phone-pad"
        autoComplete="tel"
      />
    </>
  );
}
