import { useState } from 'react';
import { EnrolmentCard } from '../two_factor_enrolment/enrolment_card';

type Props = { isVisible: boolean; hide: () => void };

/** Sample two-factor key that belongs to no account. */
const SAMPLE_KEY = 'SAMPLEKEYSAMPLEKEYSAMPLE';

/**
 * Preview of the sheet for enabling two-factor authentication. Its "Enable" button is always disabled. The working
 * sheet is `Enable2faModal`.
 */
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
