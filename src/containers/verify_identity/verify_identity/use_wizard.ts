import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { refreshUser } from '@/actions/account/refresh_user';
import { withLoader } from '@/actions/requests/with_loader';
import { checkDocuments } from '@/actions/verification/check_documents';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { useLater } from '@/listeners/use_later';
import { useLatest } from '@/listeners/use_latest';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { alert } from '@/platform/alert';
import { getPhoneValidationError } from '@/services/validators';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { within } from '@/utils/within';
import { useStepBack } from '../page/use_step_back';
import { isOfAge } from './ages';
import { type Answers, createAnswers, getPhoneNumber } from './answers';
import { findStart, isPastAssessment, needsDocuments, type Start } from './start_rule';
import { hasPreviousStep, VerifyStep } from './verify_step';

/** Time limit in ms for loading the user record. After this time, the app uses the stored record. */
const RECORD_MS = 10_000;
/** Delay in ms before the verification page closes. The identity check has opened in front of it by that time. */
const LEAVE_AFTER_LAUNCH = 2000;
const LEAVE_AFTER_FINISH = 400;

/** Manages the answers and the current step of the verification, and moves between the steps. */
export function useWizard() {
  const appStore = useStores();
  const { userStore, utilsStore } = appStore;
  const navigation = useAppNavigation();
  const later = useLater();
  const [answers, setAnswers] = useState(() => createAnswers(userStore.userData));
  const [due, setDue] = useState<Start>();
  /**
   * True while the app asks the back end how the verification continues. The page then contains only a close button and
   * a loading indicator.
   */
  const [isReading, setIsReading] = useState(true);
  const place = isReading ? undefined : due;
  /**
   * True if the app doesn't know whether the back end has received the answers, for example after a lost response. The
   * app then looks this up before it sends the answers again.
   */
  const isOutcomeUnknown = useRef(false);
  const [isDisclaimerVisible, setIsDisclaimerVisible] = useState(false);

  const leave = () => navigation.navigate(SCREENS_CONFIG.MARKETS.MARKETS);

  const refreshRecord = () => within(RECORD_MS, refreshUser(appStore));
  const showWaitingDuring = async <Result>(read: () => Promise<Result>) => {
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
    isOutcomeUnknown.current = !(await showWaitingDuring(refreshRecord));
    // Don't call `start` directly: `later` skips the call if the user has closed the page in the meantime.
    later(start, 0);
  });
  useEffect(() => void begin(), []);

  /**
   * Completes the verification and opens the markets screen. The loader stays visible until that screen has appeared.
   */
  const finish = async () => {
    setIsDisclaimerVisible(false);
    await withLoader(appStore, async () => {
      const user = await refreshRecord();
      if (!user) utilsStore.setTopMessageKey('default_errors:exchange_unreachable');
      if (needsDocuments(user ?? userStore.userData)) void checkDocuments(appStore);
      later(leave, LEAVE_AFTER_FINISH);
      await new Promise((done) => setTimeout(done, LEAVE_AFTER_FINISH));
    });
  };

  const next = () => {
    Keyboard.dismiss(); // A text field shows the error of an invalid value only after it has lost focus.
    if (typeof place !== 'number') return;
    if (place === VerifyStep.Phone && getPhoneValidationError(getPhoneNumber(answers))) return;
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

  const isAmongQuestions = typeof place === 'number' && hasPreviousStep(place);
  const back = () => (isAmongQuestions ? setDue(place - 1) : navigation.goBack());
  useStepBack(back, isAmongQuestions);

  return {
    place,
    goTo: setDue,
    next,
    back,
    isOutcomeUnknown,
    showWaitingDuring,
    leave,
    finish,
    answers,
    change: (changed: Partial<Answers>) => setAnswers((before) => ({ ...before, ...changed })),
    isDisclaimerVisible,
    hideDisclaimer: () => setIsDisclaimerVisible(false),
  };
}

export type Wizard = ReturnType<typeof useWizard>;
