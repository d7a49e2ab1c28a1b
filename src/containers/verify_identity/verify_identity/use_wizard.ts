import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { refreshUser } from '@/actions/account/refresh_user';
import { underCover } from '@/actions/under_cover';
import { checkDocuments } from '@/actions/verification/check_documents';
import { useLater } from '@/listeners/use_later';
import { useLatest } from '@/listeners/use_latest';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { alert } from '@/platform/alert';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { isOfAge } from './ages';
import { type Answers, firstAnswers } from './answers';
import { findStart, needsDocuments, type Start } from './start_rule';
import { isWayBack, VerifyStep } from './verify_step';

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
  /** Nothing is shown before it is known what is due. */
  const [place, setPlace] = useState<Start>();
  const [isDisclaimerVisible, setIsDisclaimerVisible] = useState(false);

  const leave = () => navigation.navigate('Markets');

  const begin = useLatest(async () => {
    const user = (await underCover(appStore, () => refreshUser(appStore))) ?? userStore.userData;
    const start = findStart(user);
    setPlace(start);
    if (start !== 'documents') return;
    checkDocuments(appStore);
    later(leave, LEAVE_AFTER_LAUNCH);
  });
  useEffect(() => void begin(), []);

  /** Settles once the customer is on the markets screen: until then nothing can be pressed. */
  const finish = async () => {
    setIsDisclaimerVisible(false);
    await underCover(appStore, async () => {
      const user = await refreshUser(appStore);
      if (!user) utilsStore.setTopMessageKey('default_errors:exchange_unreachable');
      if (needsDocuments(user ?? userStore.userData)) checkDocuments(appStore);
      later(leave, LEAVE_AFTER_FINISH);
      await new Promise((done) => setTimeout(done, LEAVE_AFTER_FINISH));
    });
  };

  const next = () => {
    Keyboard.dismiss();
    if (typeof place !== 'number') return;
    if (place === VerifyStep.UserAddress && !isOfAge(answers.dob, answers.address.province)) {
      alert('', i18n.t('verify_identity:province_age'));
      return;
    }
    if (place === VerifyStep.TrustedContact) {
      // nobody has to pass twice
      if (userStore.userData?.appropriatenessQuestionnaireStatus === 'COMPLETED') return finish();
      setIsDisclaimerVisible(true);
    }
    setPlace(place + 1);
  };

  return {
    place,
    goTo: setPlace,
    next,
    back: () => {
      if (typeof place === 'number' && isWayBack(place)) setPlace(place - 1);
      else navigation.goBack();
    },
    leave,
    finish,
    answers,
    change: (changed: Partial<Answers>) => setAnswers((before) => ({ ...before, ...changed })),
    isDisclaimerVisible,
    hideDisclaimer: () => setIsDisclaimerVisible(false),
  };
}

export type Wizard = ReturnType<typeof useWizard>;
