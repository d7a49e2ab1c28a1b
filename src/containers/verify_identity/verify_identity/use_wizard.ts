import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { refreshUser } from '@/actions/account/refresh_user';
import { underCover } from '@/actions/requests/under_cover';
import { checkDocuments } from '@/actions/verification/check_documents';
import { useLater } from '@/listeners/use_later';
import { useLatest } from '@/listeners/use_latest';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { alert } from '@/platform/alert';
import { getPhoneValidationError } from '@/services/validators';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { within } from '@/utils/within';
import { useWayBack } from '../page/use_way_back';
import { isOfAge } from './ages';
import { type Answers, firstAnswers, phoneNumberOf } from './answers';
import { findStart, isPastAssessment, needsDocuments, type Start } from './start_rule';
import { isWayBack, VerifyStep } from './verify_step';

/** A record that takes longer is not waited for: the one that is known decides. */
const RECORD_MS = 10_000;
/** By then the check of documents covers the app. */
const LEAVE_AFTER_LAUNCH = 2000;
const LEAVE_AFTER_FINISH = 400;

/** What the customer has answered, where they are, and how they move on. */
export function useWizard() {
  const appStore = useStores();
  const { userStore, utilsStore } = appStore;
  const navigation = useAppNavigation();
  const later = useLater();
  const [answers, setAnswers] = useState(() => firstAnswers(userStore.userData));
  const [due, setDue] = useState<Start>();
  /** Until the record has told what is due, there is nothing but the way out. */
  const [isReading, setIsReading] = useState(true);
  const place = isReading ? undefined : due;
  /** The answers may have arrived: that is asked before they are sent again. */
  const isUnclear = useRef(false);
  const [isDisclaimerVisible, setIsDisclaimerVisible] = useState(false);

  const leave = () => navigation.navigate('Markets');

  const readRecord = () => within(RECORD_MS, refreshUser(appStore));
  const whileReading = async <Result>(read: () => Promise<Result>) => {
    setIsReading(true);
    const result = await read();
    setIsReading(false);
    return result;
  };

  const start = () => {
    const found = findStart(userStore.userData);
    setDue(found);
    if (found !== 'documents') return;
    void checkDocuments(appStore);
    later(leave, LEAVE_AFTER_LAUNCH);
  };
  const begin = useLatest(async () => {
    isUnclear.current = !(await whileReading(readRecord));
    later(start, 0); // not for somebody who has left
  });
  useEffect(() => void begin(), []);

  /** Settles once the customer is on the markets screen: until then nothing can be pressed. */
  const finish = async () => {
    setIsDisclaimerVisible(false);
    await underCover(appStore, async () => {
      const user = await readRecord();
      if (!user) utilsStore.setTopMessageKey('default_errors:exchange_unreachable');
      if (needsDocuments(user ?? userStore.userData)) void checkDocuments(appStore);
      later(leave, LEAVE_AFTER_FINISH);
      await new Promise((done) => setTimeout(done, LEAVE_AFTER_FINISH));
    });
  };

  const next = () => {
    Keyboard.dismiss(); // a field that is left says what is wrong with it
    if (typeof place !== 'number') return;
    if (place === VerifyStep.Phone && getPhoneValidationError(phoneNumberOf(answers))) return;
    if (place === VerifyStep.UserAddress && !isOfAge(answers.dob, answers.address.province)) {
      alert('', i18n.t('verify_identity:province_age'));
      return;
    }
    if (place === VerifyStep.TrustedContact) {
      if (isPastAssessment(userStore.userData)) return finish();
      setIsDisclaimerVisible(true);
    }
    setDue(place + 1);
  };

  const isAmongQuestions = typeof place === 'number' && isWayBack(place);
  const back = () => (isAmongQuestions ? setDue(place - 1) : navigation.goBack());
  useWayBack(back, isAmongQuestions);

  return {
    place,
    goTo: setDue,
    next,
    back,
    isUnclear,
    whileReading,
    leave,
    finish,
    answers,
    change: (changed: Partial<Answers>) => setAnswers((before) => ({ ...before, ...changed })),
    isDisclaimerVisible,
    hideDisclaimer: () => setIsDisclaimerVisible(false),
  };
}

export type Wizard = ReturnType<typeof useWizard>;
