/*
 * Renders the inputs for a bank account without owning their values: each change goes to the
 * parent as a partial form, and comes back through the props. Local state covers just what is
 * open, which is the institution chooser or an info text. Choosing an institution fills in its
 * number as well, and locks that field unless the user has chosen the entry for unlisted
 * institutions.
 */
import { useRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';
import { BaseInput } from '@/components/inputs/base_input';
import { BottomSheetBankChooser } from '@/components/modals/bottom_sheet_bank_chooser/bottom_sheet_bank_chooser';
import type { FinancialInstitution } from '@/components/modals/bottom_sheet_bank_chooser/financial_institutions';
import { FieldInfo } from '@/components/modals/field_info';
import { Dropdown } from '@/shared/people/personal_data/dropdown/dropdown';
import { useArrow } from '@/shared/people/personal_data/dropdown/use_arrow';
import type { TextKey } from '@/translations';
import { type BankForm, type BankNumber, digitsProblem, extractDigits, OTHER } from './bank_form';

/**
 * The parent merges each change into the form, so a change contains just the fields that differ.
 */
type Props = { form: BankForm; edit: (change: Partial<BankForm>) => void };

type NumberTexts = { number: BankNumber; label: TextKey; placeholder: TextKey; info: TextKey };

/** Text of the fields for the three numbers of a bank account, from top to bottom. */
const NUMBERS: NumberTexts[] = [
  {
    number: 'institutionNumber',
    label: 'add_new_bank:institution_number',
    placeholder: 'add_new_bank:institution_digits',
    info: 'add_new_bank:institution_info',
  },
  {
    number: 'transitNumber',
    label: 'add_new_bank:transit_number',
    placeholder: 'add_new_bank:transit_digits',
    info: 'add_new_bank:transit_info',
  },
  {
    number: 'accountNumber',
    label: 'add_new_bank:account_number',
    placeholder: 'add_new_bank:account_digits',
    info: 'add_new_bank:account_info',
  },
];

/**
 * Fields of a bank account: the institution, the institution number, the transit number, the account number, and a
 * description that the user chooses.
 */
export function BankFields({ form, edit }: Props) {
  const [isChoosing, setChoosing] = useState(false);
  // Key of the open info text. An empty string means that the info is closed, so no separate flag
  // is needed.
  const [info, setInfo] = useState<TextKey | ''>('');
  const { rotation, turn } = useArrow();
  // Inputs for the three numbers, at the same indexes as their texts in NUMBERS. The keyboard's
  // "next" key uses them to move the focus.
  const fields = useRef<(TextInput | null)[]>([]);
  const isOther = form.institution === OTHER;

  // The keyboard has to go first, since the chooser opens from the bottom of the screen. The arrow
  // turns along with it.
  const openChooser = () => {
    Keyboard.dismiss();
    setChoosing(true);
    turn(true);
  };
  // Called without an institution if the user closes the list without choosing, which leaves the
  // form as it is. Otherwise, name and number change in one edit, so that they can't belong to
  // different institutions.
  const closeChooser = (chosen?: FinancialInstitution) => {
    if (chosen) edit({ institution: chosen.institutionName, institutionNumber: chosen.institutionNumber });
    setChoosing(false);
    turn(false);
  };

  // The "next" key leads from the description to the chooser, and from a typed institution name to
  // the institution number at index 0. From there, it goes to index 1 and then 2. After the
  // account number, index 3 is empty, so nothing gets the focus. The number inputs have no length
  // limit: surplus digits remain visible and cause an error message, as in a transit number of 8
  // digits.
  return (
    <>
      <BaseInput
        label="add_new_bank:short_description"
        placeholder="add_new_bank:desc_placeholder"
        onPressHeader={() => setInfo('add_new_bank:short_description_info')}
        autoCapitalize="none"
        autoComplete="off"
        maxLength={150}
        returnKeyType="next"
        value={form.description}
        onChangeText={(description) => edit({ description })}
        onSubmitEditing={openChooser}
      />
      <Dropdown
        isDark
        label="add_new_bank:financial_institution"
        value={form.institution}
        rotation={rotation}
        onPress={openChooser}
      />
      {isOther ? (
        <BaseInput
          label="add_new_bank:financial_institution"
          placeholder=""
          maxLength={50}
          returnKeyType="next"
          value={form.otherName}
          onChangeText={(otherName) => edit({ otherName })}
          onSubmitEditing={() => fields.current[0]?.focus()}
        />
      ) : null}
      {NUMBERS.map(({ number, label, placeholder, info: text }, index) => (
        <BaseInput
          key={number}
          refProp={(field) => {
            // The entry can be null while the input isn't mounted, which is why the calls of focus
            // are optional.
            fields.current[index] = field;
          }}
          label={label}
          placeholder={placeholder}
          onPressHeader={() => setInfo(text)}
          keyboardType="numeric"
          returnKeyType={index === NUMBERS.length - 1 ? 'done' : 'next'}
          disabled={number === 'institutionNumber' && !isOther}
          value={form[number]}
          onChangeText={(typed) => edit({ [number]: extractDigits(typed) })}
          onSubmitEditing={() => fields.current[index + 1]?.focus()}
          errorMessage={digitsProblem(form, number)}
        />
      ))}
      <BottomSheetBankChooser isBankChooserVisible={isChoosing} closeBankChooser={closeChooser} />
      <FieldInfo isVisible={!!info} onHide={() => setInfo('')} textKey={info} />
    </>
  );
}
