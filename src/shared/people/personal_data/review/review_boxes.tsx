/*
 * Shows a user's profile as four boxes, each of which opens its own part for editing. Stored codes
 * are converted to labels first, through `getOccupationLabels` for the occupation and the
 * `transform` functions for the finances. The component keeps no state: everything comes from
 * `profile`, and a press only reports the part to `edit`.
 */
import dayjs from 'dayjs';
import type { UserFinances, UserProfile } from '@/api/records/user';
import { PersonalInfoBox } from '@/components/list_items/personal_info_box';
import { DATE_FORMATS } from '@/config/date_formats';
import type { TextKey } from '@/translations';
import { getOccupationLabels } from '../pick_lists/occupation_labels';
import { transformAnnual, transformNetAssetsValue, transformNetFinancialAssets } from '../pick_lists/ranges';

export type ReviewedPart = 'personal' | 'contact' | 'employment' | 'finances';

/**
 * The fields picked from `UserProfile` are optional, so a profile that is only partly filled in
 * can be shown. Each use below therefore needs a fallback.
 */
type ReviewedProfile = UserFinances &
  Partial<
    Pick<
      UserProfile,
      'firstName' | 'lastName' | 'dob' | 'address' | 'phoneNumber' | 'accountType' | 'occupation'
    >
  >;

type Props = {
  profile: ReviewedProfile;
  /** Opens the page for editing a part of the profile. */
  edit: (part: ReviewedPart) => void;
  /** True for light backgrounds. The text is then dark. */
  isLight?: boolean;
};

/**
 * The values are finished text. An empty string stands for a missing answer, and `removeEmptyRows`
 * relies on this.
 */
type Rows = [label: TextKey, value: string][];

/** Removes rows without a value, because not every user is asked all questions. */
const removeEmptyRows = (rows: Rows): Rows => rows.filter(([, value]) => value);

/** Shows everything that the user has entered about themselves. */
export function ReviewBoxes({ profile, edit, isLight }: Props) {
  const { firstName = '', lastName = '', dob, address, phoneNumber = '', occupation } = profile;
  // Spreading a missing `occupation` adds nothing, so its labels come out empty. The purpose of
  // the account is stored outside of `occupation` and has to be added for the lookup.
  const labels = getOccupationLabels({ ...occupation, accountType: profile.accountType });
  // Ties each box to its part, so that the press handler passes the right name to `edit`.
  const box = (part: ReviewedPart, label: TextKey, rows: Rows) => (
    <PersonalInfoBox light={isLight} label={label} rows={rows} onPress={() => edit(part)} />
  );
  // Only the rows that depend on the type of employment are removed when empty. A student, for
  // example, gives a source of income but no industry or job title, so the box shows three rows
  // instead of five. Other rows stay in place even without a value.
  return (
    <>
      {box('personal', 'verify_identity:review.personal', [
        ['verify_identity:review.full_name', `${firstName} ${lastName}`],
        ['verify_identity:review.date', dob ? dayjs(dob).format(DATE_FORMATS.DAY_MONTH_YEAR) : ''],
      ])}
      {box('contact', 'verify_identity:review.contact', [
        ['verify_identity:review.address', address?.residentialAddress ?? ''],
        ['verify_identity:review.phone', phoneNumber],
      ])}
      {box('employment', 'verify_identity:review.employment', [
        ['verify_identity:review.account_type', labels.accountType],
        ['verify_identity:review.employment_type', labels.employmentType],
        ...removeEmptyRows([
          ['verify_identity:review.source_of_income', labels.sourceOfIncome],
          ['verify_identity:review.business_type', labels.typeOfBusiness],
          ['verify_identity:review.job_title', labels.jobTitle],
        ]),
      ])}
      {box('finances', 'verify_identity:review.financial_info', [
        ['verify_identity:review.net', transformAnnual(profile.netAnnualIncomeValue)],
        ['verify_identity:review.assets', transformNetAssetsValue(profile.netAssetsValue)],
        [
          'verify_identity:review.financial_assets',
          transformNetFinancialAssets(profile.netFinancialAssetsValue),
        ],
      ])}
    </>
  );
}
