import dayjs from 'dayjs';
import type { UserFinances, UserProfile } from '@/api/records/user';
import { PersonalInfoBox } from '@/components/list_items/personal_info_box/personal_info_box';
import { DATE_FORMATS } from '@/config/date_formats';
import type { TextKey } from '@/translations';
import { occupationLabels } from '../pick_lists/occupation_labels';
import { transformAnnual, transformNetAssetsValue, transformNetFinancialAssets } from '../pick_lists/ranges';

export type ReviewedPart = 'personal' | 'contact' | 'employment' | 'finances';

type Told = UserFinances &
  Partial<
    Pick<
      UserProfile,
      'firstName' | 'lastName' | 'dob' | 'address' | 'phoneNumber' | 'accountType' | 'occupation'
    >
  >;

type Props = {
  told: Told;
  /** Leads to where a part is changed. */
  edit: (part: ReviewedPart) => void;
  /** For light grounds. */
  light?: boolean;
};

type Rows = [label: TextKey, value: string][];

/** Not everybody is asked for everything. */
const toldRows = (rows: Rows): Rows => rows.filter(([, value]) => value);

/** All that a person has told about themselves. */
export function ReviewBoxes({ told, edit, light }: Props) {
  const { firstName = '', lastName = '', dob, address, phoneNumber = '', occupation } = told;
  const labels = occupationLabels({ ...occupation, accountType: told.accountType });
  const box = (part: ReviewedPart, label: TextKey, rows: Rows) => (
    <PersonalInfoBox light={light} label={label} rows={rows} onPress={() => edit(part)} />
  );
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
        ...toldRows([
          ['verify_identity:review.source_of_income', labels.sourceOfIncome],
          ['verify_identity:review.business_type', labels.typeOfBusiness],
          ['verify_identity:review.job_title', labels.jobTitle],
        ]),
      ])}
      {box('finances', 'verify_identity:review.financial_info', [
        ['verify_identity:review.net', transformAnnual(told.netAnnualIncomeValue)],
        ['verify_identity:review.assets', transformNetAssetsValue(told.netAssetsValue)],
        [
          'verify_identity:review.financial_assets',
          transformNetFinancialAssets(told.netFinancialAssetsValue),
        ],
      ])}
    </>
  );
}
