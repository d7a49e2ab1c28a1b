/*
 * Renders a form whose answers belong to the caller: they come in through `answers`, and edits to
 * them go out through `change`. The employment type selects one of two branches, either the
 * employer details or the source of income. An edit that makes a dependent answer doubtful clears
 * that answer in the same call, so the caller doesn't see the new value together with the old
 * dependent one.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AccountPurpose } from '@/api/records/user';
import { BaseInput } from '@/components/inputs/base_input';
import { scaleHeight } from '@/platform/scale';
import { useStores } from '@/stores/context';
import type { TextKey } from '@/translations';
import { PickerDropdown } from '../dropdown/picker_dropdown';
import { getOccupationLabels } from '../pick_lists/occupation_labels';
import {
  getSourcesOfIncome,
  getVocabularyJobTitleArray,
  needsEmployerDetails,
  typeOfBusinessArray,
} from '../pick_lists/occupation_lists';
import { accountType, employmentType } from '../pick_lists/tiles';
import type { OccupationDraft } from './occupation_record';
import { TileRow } from './tile_row';

/**
 * The account purpose is asked on the same screen but isn't part of the draft from which the
 * occupation record is created.
 */
type Answers = OccupationDraft & { accountType: AccountPurpose };

/**
 * `change` gets only the keys that change, so the caller must merge them into the existing
 * answers. Choosing a business type, for example, sends the new type and an empty `jobTitle`,
 * because the list of job titles depends on the type.
 */
type Props = { answers: Answers; change: (answers: Partial<Answers>) => void };

/**
 * Questions about the purpose of the account, and about the user's occupation and source of income. For dark
 * backgrounds.
 */
export function AdditionalInformation({ answers, change }: Props) {
  // Needed for the job title: if its list is empty, usePicker calls `onEmpty` instead of opening
  // the picker, and the user sees a message.
  const { setTopMessageKey } = useStores().utilsStore;
  // The dropdowns show these texts but also get the codes from `answers` as `chosen`. usePicker
  // compares codes. Without `chosen` it would compare a code with the text, and confirming the
  // current value could count as a change.
  const labels = getOccupationLabels(answers);
  const [incomeDescription, setIncomeDescription] = useState('');
  /**
   * True while the user is typing in a text field. The choices of account type and employment type are then hidden to
   * leave space for this field.
   */
  const [isTyping, setIsTyping] = useState(false);

  // Must stay a plain function that returns an element. As a component defined in here, it would
  // have a new identity on each render, so React would mount the input again and the user would
  // lose the focus after each typed character.
  const field = (label: TextKey, value: string, onChangeText: (text: string) => void) => (
    <BaseInput
      label={label}
      placeholder=""
      value={value}
      onChangeText={onChangeText}
      onFocus={() => setIsTyping(true)}
      onBlur={() => setIsTyping(false)}
      returnKeyType="done"
      wrapperStyle={styles.field}
      isOnDark
    />
  );

  // Both tile rows clear the source of income when they report a choice. TileRow ignores a press
  // on the selected tile, so such a press doesn't lose the answer. The rows are unmounted while
  // the user types and scroll to their selected tile again when they return.
  return (
    <View style={styles.step}>
      {isTyping ? null : (
        <>
          <TileRow
            title="additional_info:account_type"
            tiles={accountType}
            chosen={answers.accountType}
            onChoose={(value) => change({ accountType: value, sourceOfIncome: '' })}
          />
          <TileRow
            title="additional_info:employment_type"
            tiles={employmentType}
            chosen={answers.employmentType}
            onChoose={(value) => change({ employmentType: value, sourceOfIncome: '' })}
          />
        </>
      )}
      {needsEmployerDetails(answers.employmentType) ? (
        <>
          <PickerDropdown
            label="verify_identity:type_of_business"
            value={labels.typeOfBusiness}
            items={typeOfBusinessArray}
            chosen={answers.typeOfBusiness}
            onChoose={(typeOfBusiness) => change({ typeOfBusiness, jobTitle: '' })}
          />
          <PickerDropdown
            label="verify_identity:job_title"
            value={labels.jobTitle}
            items={getVocabularyJobTitleArray(answers.typeOfBusiness)}
            chosen={answers.jobTitle}
            onChoose={(jobTitle) => change({ jobTitle })}
            onEmpty={() => setTopMessageKey('verify_identity:business_first')}
          />
          {field('verify_identity:employer_name', answers.employerName, (employerName) =>
            change({ employerName }),
          )}
        </>
      ) : (
        <>
          <PickerDropdown
            label="verify_identity:source_of_income"
            value={labels.sourceOfIncome}
            items={getSourcesOfIncome(answers.employmentType)}
            chosen={answers.sourceOfIncome}
            onChoose={(sourceOfIncome) => change({ sourceOfIncome })}
          />
          {answers.sourceOfIncome === 'OTHER'
            ? field('verify_identity:income_description', incomeDescription, setIncomeDescription)
            : null}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: scaleHeight(18) },
  field: { marginTop: scaleHeight(13) },
});
