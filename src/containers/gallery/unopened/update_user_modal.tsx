import { useState } from 'react';
import { EnrolmentCard } from '@/components/modals/two_factor_enrolment/enrolment_card';

type Props = { isVisible: boolean; hide: () => void };

/** Sample two-factor key that belongs to no account. */
const SAMPLE_KEY = 'SAMPLEKEYSAMPLEKEYSAMPLE';

/** Sample of `Enable2faModal`. Its "Enable" button is always disabled. Not used by any screen yet. */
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
