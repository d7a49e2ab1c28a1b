import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { CODE_LENGTH } from '../../inputs/code_field';
import { EnrolmentCard } from './enrolment_card';

type Props = {
  /** Two-factor key for the authenticator app. Empty until the engine has sent the key. */
  value: string;
  /** Called with the first code from the authenticator app. */
  enable: (code: string) => void;
  isVisible: boolean;
  hide: () => void;
};

/**
 * Time in ms until the closed sheet has left the screen. The code is cleared only then, so that it doesn't disappear
 * while the sheet is still visible.
 */
const CLEAR_MS = 500;

const END = 11;
/**
 * Returns the start and the end of a long two-factor key, with dots between them. Returns a short key unchanged,
 * because the dots would only make it longer.
 */
const shortenKey = (key: string) => (key.length > 2 * END ? `${key.slice(0, END)}..${key.slice(-END)}` : key);

/**
 * Shows the user their two-factor key, and asks for a code to make sure that the key has been added to an authenticator
 * app.
 */
export function Enable2faModal({ value, enable, isVisible, hide }: Props) {
  const [codeNumber, setCodeNumber] = useState('');
  const isComplete = codeNumber.length === CODE_LENGTH;

  useEffect(() => {
    if (isComplete) Keyboard.dismiss();
  }, [isComplete]);

  const confirm = () => {
    hide();
    enable(codeNumber);
    setTimeout(() => setCodeNumber(''), CLEAR_MS);
  };

  return (
    <EnrolmentCard
      isVisible={isVisible}
      hide={hide}
      title="settings:enable_2fa.title"
      secret={value}
      shownSecret={shortenKey(value)}
      code={codeNumber}
      setCode={setCodeNumber}
      enable={isComplete ? confirm : undefined}
    />
  );
}
