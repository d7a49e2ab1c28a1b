import dayjs, { type Dayjs } from 'dayjs';
import { provinceArray } from '@/shared/people/personal_data/pick_lists/provinces';

/** Age in years from which users must add a trusted contact. */
const TRUSTED_CONTACT_AGE = 60;

/** Returns the user's age in years, in the phone's time zone. */
const getAge = (day: Dayjs, dob: string | undefined) =>
  dob ? day.startOf('day').diff(dayjs(dob), 'year') : 0;

/** Returns true if the user is old enough to hold an account in their province. */
export function isOfAge(dob: string, province: string | undefined, today = dayjs()) {
  const minAge = provinceArray.find(({ value }) => value === province)?.minAge ?? 0;
  return getAge(today, dob) >= minAge;
}

export const needsTrustedContact = (dob: string | undefined, today = dayjs()) =>
  getAge(today, dob) >= TRUSTED_CONTACT_AGE;
