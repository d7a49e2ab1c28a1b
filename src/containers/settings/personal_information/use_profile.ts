import { useRef, useState } from 'react';
import { refreshUser } from '@/actions/account/refresh_user';
import { type ProfileRequest, saveProfile } from '@/actions/account/save_profile';
import type { UserProfile } from '@/api/records/user';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { alert } from '@/platform/alert';
import { usePhoneCode } from '@/shared/people/personal_data/phone_code/use_phone_code';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { PersonalInformationTab } from './personal_information_tab';
import {
  createProfileDraft,
  editDraft,
  getPhoneToSend,
  isChanged,
  markSaved,
  type ProfileDraft,
  type ProfilePart,
} from './profile_draft';
import { findFirstProblem, getTabsToCheck } from './profile_problem';
import { createProfileRequests } from './profile_requests';

const TABS: Record<ProfileRequest['part'], PersonalInformationTab> = {
  phone: PersonalInformationTab.personal,
  address: PersonalInformationTab.contact,
  occupation: PersonalInformationTab.additional,
  review: PersonalInformationTab.financial,
};

/**
 * Manages the edited profile. The button at the bottom of the profile page saves all changed parts at once. In the
 * yearly review of the whole profile (`isReview`), the button opens one tab after another, and saves the profile only
 * on the last tab.
 */
export function useProfile(user: UserProfile, isReview: boolean) {
  const appStore = useStores();
  const { goBack, isFocused } = useAppNavigation();
  const [draft, setDraft] = useState(() => createProfileDraft(user));
  const [tab, setTab] = useState(PersonalInformationTab.personal);
  const [isUpdated, setIsUpdated] = useState(false);
  /**
   * Requests that save the profile once the user has entered two codes: the code sent to the new phone number, and a
   * two-factor code. The first request changes the phone number.
   */
  const waiting = useRef<ProfileRequest[]>([]);

  /**
   * In the yearly review, opens the tab with the part of the profile that couldn't be saved. Outside the yearly review,
   * the current tab stays open.
   */
  const stopAt = (part: ProfileRequest['part']) => {
    if (isReview) setTab(TABS[part]);
  };

  const phone = usePhoneCode(getPhoneToSend(draft));

  const save = async (request: ProfileRequest) => {
    const isSaved = await saveProfile(appStore, request);
    if (isSaved) setDraft((before) => markSaved(before, request));
    else stopAt(request.part);
    return isSaved;
  };

  const sendAll = async (requests: ProfileRequest[]) => {
    for (const [place, request] of requests.entries()) {
      if (request.part === 'phone') {
        waiting.current = requests.slice(place);
        return phone.start();
      }
      if (!(await save(request))) return;
    }
    setIsUpdated(true);
  };

  const confirmPhone = async (phoneCode: string, mfaCode: string) => {
    const [request, ...others] = waiting.current;
    if (request?.part !== 'phone') return;
    const isSaved = await save({ part: 'phone', body: { ...request.body, phoneCode, mfaCode } });
    phone.close();
    if (isSaved) await sendAll(others);
  };

  const leavePhone = () => {
    phone.close();
    stopAt('phone');
  };

  const update = () => {
    const isOnTheWay = isReview && tab !== PersonalInformationTab.financial;
    const problem = findFirstProblem(isOnTheWay ? [tab] : getTabsToCheck(draft, user, isReview), draft);
    if (problem) {
      setTab(problem.tab);
      alert(i18n.t(problem.text));
      return undefined;
    }
    if (isOnTheWay) return setTab(tab + 1);
    return sendAll(createProfileRequests(draft, user, isReview));
  };

  return {
    draft,
    change: (part: ProfilePart, values: Partial<ProfileDraft>) =>
      setDraft((before) => editDraft(before, part, values)),
    setFinances: (finances: ProfileDraft['finances']) => setDraft((before) => ({ ...before, finances })),
    tab,
    setTab,
    isChanged: (['phone', 'address', 'occupation'] as const).some((part) => isChanged(part, draft, user)),
    update,
    picker: { ...phone.picker, hide: leavePhone },
    codeSheet: { ...phone.sheet, hide: leavePhone, confirm: confirmPhone },
    isUpdated,
    setIsUpdated,
    leave: () => {
      void refreshUser(appStore);
      setIsUpdated(false);
      if (isFocused()) goBack(); // Close the page only once on a double tap.
    },
  };
}
