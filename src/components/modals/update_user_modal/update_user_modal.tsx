import { useState } from 'react';
import { EnrolmentCard } from '../two_factor_enrolment/enrolment_card';

type Props = { isVisible: boolean; hide: () => void };

/** Sample key that belongs to no account. */
const SAMPLE_KEY = 'SAMPLEKEYSAMPLEKEYSAMPLE';

/** Design preview of two-factor enrolment without any function. `Enable2faModal` is the working sheet. */
export function UpdateUserModal(props: Props) {
  const [codeNumber, setCodeNumber] = useState('');
  return (
    <EnrolmentCard
      {...props}
      title="sign_in:2FA"
      secret={SAMPLE_KEY}
      code={codeNumber}
      setCode={setCodeNumber}
    />
  );
}
