/*
 * Shows the account type as fixed text and the occupation answers as editable fields. The tab
 * keeps no state of its own: it renders the draft it is given, and each choice or keystroke builds
 * a new draft that goes back through `setOccupation`. The employment type decides the rest of the
 * form, which asks either for business, employer and job title, or for a single source of income.
 */
import type { UserProfile } from '@/api/records/user';
import { PickerField } from '@/shared/people/personal_data/dropdown/picker_field';
import {
  type OccupationDraft,
  withEmploymentType,
} from '@/shared/people/personal_data/occupation/occupation_record';
import { getOccupationLabels } from '@/shared/people/personal_data/pick_lists/occupation_labels';
import {
  getSourcesOfIncome,
  getVocabularyJobTitleArray,
  needsEmployerDetails,
  typeOfBusinessArray,
} from '@/shared/people/personal_data/pick_lists/occupation_lists';
import { employmentType } from '@/shared/people/personal_data/pick_lists/tiles';
import { useStores } from '@/stores/context';
import { PencilField } from './pencil_field';
import { ReadOnly } from './read_only';

type Props = {
  userData: UserProfile;
  occupation: OccupationDraft;
  /**
   * Takes the complete draft, not just the changed answers.
   */
  setOccupation: (occupation: OccupationDraft) => void;
};

/** Tab for the purpose of the account, the user's occupation and source of income. */
export function AdditionalTab({ userData, occupation, setOccupation }: Props) {
  const { setTopMessageKey } = useStores().utilsStore;
  // Merges answers into the draft of the current render. Answers that change together must go into
  // one call, because a second call in the same handler would start from the same old draft and
  // undo the first. That is why a new type of business clears the employer and job title in the
  // same call.
  const change = (answers: Partial<OccupationDraft>) => setOccupation({ ...occupation, ...answers });
  // The account type belongs to the profile and not to the draft, so it is added for the lookup.
  // Pickers show these labels, but get the stored value as `chosen`.
  const labels = getOccupationLabels({ ...occupation, accountType: userData.accountType });
  return (
    <>
      <ReadOnly label="verify_identity:account_type" value={labels.accountType} />
      <PickerField
        label="verify_identity:employement_type"
        value={labels.employmentType}
        chosen={occupation.employmentType}
        items={employmentType}
        onChoose={(value) => setOccupation(withEmploymentType(occupation, value))}
      />
      {needsEmployerDetails(occupation.employmentType) ? (
        <>
          <PickerField
            label="verify_identity:type_of_business"
            value={labels.typeOfBusiness}
            chosen={occupation.typeOfBusiness}
            items={typeOfBusinessArray}
            onChoose={(typeOfBusiness) => change({ typeOfBusiness, employerName: '', jobTitle: '' })}
          />
          <PencilField
            pencil="personal_information:change_employer"
            label="verify_identity:employers_name"
            value={occupation.employerName}
            onChangeText={(text) => change({ employerName: text.trimStart() })}
            autoCorrect={false}
            returnKeyType="done"
          />
          <PickerField
            label="verify_identity:job_title"
            value={labels.jobTitle}
            chosen={occupation.jobTitle}
            items={getVocabularyJobTitleArray(occupation.typeOfBusiness)}
            onChoose={(jobTitle) => change({ jobTitle })}
            onEmpty={() => setTopMessageKey('verify_identity:business_first')}
          />
        </>
      ) : (
        <PickerField
          label="verify_identity:source_of_income"
          value={labels.sourceOfIncome}
          chosen={occupation.sourceOfIncome}
          items={getSourcesOfIncome(occupation.employmentType)}
          onChoose={(sourceOfIncome) => change({ sourceOfIncome })}
        />
      )}
    </>
  );
}
