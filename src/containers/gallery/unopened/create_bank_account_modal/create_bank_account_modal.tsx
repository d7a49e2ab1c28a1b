/*
 * Draws the inputs listed by `fieldsFor`, keeps their texts in one form object and derives the
 * request from it on each render. Saving needs both a complete request and the ticked check box.
 * The request goes to the parent through `createBank`, while `hide` asks the parent to close the
 * modal.
 */
import { memo, useRef, useState } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import type { BankAccountType } from '@/api/enums/funding';
import type { CreateBankAccountRequest } from '@/api/records/bank_accounts';
import { BaseButton } from '@/components/buttons/base_button';
import { CheckBox } from '@/components/checkboxes/check_box';
import { BaseInput } from '@/components/inputs/base_input';
import { CentredModal } from '@/components/overlays/centred_modal';
import { FittingScroll } from '@/components/overlays/fitting_scroll';
import { BaseText } from '@/components/text/base_text';
import { COLORS, HIT_SLOP, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { buildAccountRequest, emptyForm, fieldsFor } from './bank_account_form';

type Props = {
  isVisible: boolean;
  hide: () => void;
  /** Accounts for wire transfers also need a SWIFT code. */
  activeMethod: BankAccountType;
  /** Name of the account holder. */
  defaultName: string;
  createBank: (account: CreateBankAccountRequest) => void;
};

const TITLE = 'add_new_bank:title';
/** Time in ms until the closed sheet has left the screen. The form is cleared only then. */
const CLEAR_MS = 400;

/**
 * Form for a new bank account. Closing the sheet keeps the user's entries. Saving the account clears them. Not used by
 * any screen yet.
 */
export const CreateBankAccountModal = memo(function CreateBankAccountModal(props: Props) {
  const { isVisible, hide, activeMethod, defaultName, createBank } = props;
  // `defaultName` is read on the first render and again after a save. If the prop changes in
  // between, the name already in the form stays.
  const [form, setForm] = useState(() => emptyForm(defaultName));
  const [isAgreed, setAgreed] = useState(false);
  // Input elements by their position in `fields`, used to move the focus from one input to the
  // next.
  const inputs = useRef<(TextInput | null)[]>([]);
  const fields = fieldsFor(activeMethod);
  // Undefined while an entry is missing or too short, which disables the save button.
  const account = buildAccountRequest(form, activeMethod);

  const save = () => {
    // Also narrows the type, so `createBank` below receives a defined account.
    if (!account) return;
    hide();
    // Clearing at once would empty the inputs while the sheet is still closing. `account` was
    // built before this, so the later reset doesn't change what is saved.
    setTimeout(() => {
      setForm(emptyForm(defaultName));
      // The user has to agree again for each further account.
      setAgreed(false);
    }, CLEAR_MS);
    createBank(account);
  };

  return (
    <CentredModal isVisible={isVisible} hide={hide} name={TITLE}>
      <BaseText accessibilityRole="header" textKey={TITLE} style={styles.title} />
      <FittingScroll contentContainerStyle={styles.content}>
        {fields.map(({ name, label, placeholder, maxLength, isNumber, isFixed }, place) => {
          // Finds the next input that can be edited. From the description at 0 this is the bank
          // name at 2, because the fixed account name at 1 is skipped. After the last field the
          // result is -1: the keyboard then offers "done", and the lookup in `inputs` finds
          // nothing to focus.
          const next = fields.findIndex((field, index) => index > place && !field.isFixed);
          return (
            <BaseInput
              key={name}
              refProp={(input) => {
                // React passes null when the input unmounts, so the slot doesn't keep a removed
                // element.
                inputs.current[place] = input;
              }}
              autoCapitalize="none"
              disabled={isFixed}
              keyboardType={isNumber ? 'numeric' : 'default'}
              label={label}
              maxLength={maxLength}
              onChangeText={(text) => setForm((known) => ({ ...known, [name]: text }))}
              onSubmitEditing={() => inputs.current[next]?.focus()}
              placeholder={placeholder ?? ''}
              returnKeyType={next < 0 ? 'done' : 'next'}
              submitBehavior={next < 0 ? 'blurAndSubmit' : 'submit'}
              value={form[name]}
            />
          );
        })}
        <CheckBox
          text="add_new_bank:desc"
          hitSlop={HIT_SLOP.REGULAR}
          isChecked={isAgreed}
          labelStyle={TEXT.caption}
          onPress={() => setAgreed(!isAgreed)}
        />
        <BaseButton gradient disabled={!account || !isAgreed} text="common:save" onPress={save} />
      </FittingScroll>
    </CentredModal>
  );
});

const styles = StyleSheet.create({
  title: {
    ...TEXT.title,
    marginLeft: scaleWidth(20),
    marginRight: scaleWidth(52), // The title leaves room for the close button on its right.
    marginVertical: scaleHeight(20),
    color: COLORS.HAITI,
  },
  content: { gap: scaleHeight(30), padding: scaleWidth(20), paddingTop: scaleHeight(16) },
});
