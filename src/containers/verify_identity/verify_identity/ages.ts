import dayjs, { type Dayjs } from 'dayjs';
import { provinceArray } from '@/shared/people/personal_data/pick_lists/provinces';

/** From this age on a customer has to name somebody whom the exchange may ask about them. */
const TRUSTED_CONTACT_AGE = 60;

/** The birthday counts from its first hour on, wherever the phone is: dates are calendar dates, without a zone. */
const ageOn = (day: Dayjs, dob: string | undefined) =>
  dob ? day.startOf('day').diff(dayjs(dob), 'year') : 0;

/** Whether the law of the province lets a person of this birth date hold an account. */
export function isOfAge(dob: string, province: string | undefined, today = dayjs()) {
  const minAge = provinceArray.find(({ value }) => value === province)?.minAge ?? 0;
  return ageOn(today, dob) >= minAge;
}

export const needsTrustedContact = (dob: string | undefined, today = dayjs()) =>
  ageOn(today, dob) >= TRUSTED_CONTACT_AGE;
