import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { CODE_LENGTH } from '../../inputs/code_field';
import { EnrolmentCard } from './enrolment_card';

type Props = {
  /** The key for the authenticator app; empty until the engine has sent it. */
  value: string;
  /** Gets the first code that the app made of the key. */
  enable: (code: string) => void;
  isVisible: boolean;
  hide: () => void;
};

/** By then the sheet has left the screen. */
const CLEAR_MS = 500;

const END = 11;
/** A short key would only get longer. */
const abridged = (key: string) => (key.length > 2 * END ? `${key.slice(0, END)}..${key.slice(-END)}` : key);

/** Shows a person their two-factor key, and takes a code as the proof that it has arrived in an app. */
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
      shownSecret={abridged(value)}
      code={codeNumber}
      setCode={setCodeNumber}
      enable={isComplete ? confirm : undefined}
    />
  );
}
