import { useState } from 'react';
import { EnrolmentCard } from '../two_factor_enrolment/enrolment_card';

type Props = { isVisible: boolean; hide: () => void };

/** Nobody's key, and plainly so. */
const SAMPLE_KEY = 'SAMPLEKEYSAMPLEKEYSAMPLE';

/** How turning two-factor codes on looks. It does nothing: `Enable2faModal` does it. */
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
