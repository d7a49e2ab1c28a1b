import { type RouteProp, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { Keyboard, type ScrollView, StyleSheet, type TextInput } from 'react-native';
import { creator } from '@/actions/create_once';
import { BaseButton } from '@/components/buttons/base_button';
import { CheckBoxDark } from '@/components/checkboxes/check_box_dark';
import { BaseInput } from '@/components/inputs/base_input';
import { BottomSheetBankChooser } from '@/components/modals/bottom_sheet_bank_chooser/bottom_sheet_bank_chooser';
import type { FinancialInstitution } from '@/components/modals/bottom_sheet_bank_chooser/financial_institutions';
import { FieldInfo } from '@/components/modals/field_info/field_info';
import { CardPage } from '@/components/wrappers/card_page';
import { useKeyboard } from '@/listeners/use_keyboard';
import { useKeyboardManager } from '@/listeners/use_keyboard_manager';
import type { RouteParams } from '@/navigation/routes/route_params';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight } from '@/platform/scale';
import { Dropdown } from '@/shared/people/personal_data/dropdown/dropdown';
import { useArrow } from '@/shared/people/personal_data/dropdown/use_arrow';
import { useStores } from '@/stores/context';
import type { TextKey } from '@/translations';
import { type BankForm, bankAccountOf, digitsOf, EMPTY_BANK, OTHER } from './bank_form';
import { saveBankAccount } from './save_bank_account';

/** Saves a Canadian bank account, to withdraw to. */
export const AddBank = observer(() => {
  useKeyboardManager();
  const appStore = useStores();
  const { goBack, isFocused } = useAppNavigation();
  const { params } = useRoute<RouteProp<RouteParams, 'AddBank'>>();
  const [form, setForm] = useState(EMPTY_BANK);
  const [createOnce] = useState(creator);
  const [isAgreed, setAgreed] = useState(false);
  const [isConsentMissing, setConsentMissing] = useState(false);
  const [isChoosing, setChoosing] = useState(false);
  const [info, setInfo] = useState<TextKey | ''>('');
  const { rotation, turn } = useArrow();
  const { keyboardShown } = useKeyboard();
  const page = useRef<ScrollView>(null);
  const institutionNumber = useRef<TextInput>(null);
  const transitNumber = useRef<TextInput>(null);
  const accountNumber = useRef<TextInput>(null);

  const { firstName, lastName } = appStore.userStore.userData ?? {};
  const holder = [firstName, lastName].filter(Boolean).join(' ');
  const isByHand = form.institution === OTHER;
  const account = bankAccountOf(form, holder);
  const edit = (change: Partial<BankForm>) => setForm((known) => ({ ...known, ...change }));

  const openChooser = () => {
    Keyboard.dismiss();
    setChoosing(true);
    turn(true);
  };
  const closeChooser = (chosen?: FinancialInstitution) => {
    if (chosen) edit({ institution: chosen.institutionName, institutionNumber: chosen.institutionNumber });
    setChoosing(false);
    turn(false);
  };

  const confirm = async () => {
    if (!isAgreed) {
      setConsentMissing(true);
      page.current?.scrollToEnd(); // where it stands
      return;
    }
    if (!account || !(await saveBankAccount(appStore, account, createOnce))) return;
    params.callback();
    if (isFocused()) goBack();
  };

  return (
    <>
      <CardPage
        refProp={page}
        title="add_new_bank:title"
        isHeaderHidden={keyboardShown}
        contentContainerStyle={styles.content}
        footer={<BaseButton gradient disabled={!account} text="common:confirm" onPress={confirm} />}
      >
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
        {isByHand ? (
          <BaseInput
            label="add_new_bank:financial_institution"
            placeholder=""
            maxLength={50}
            returnKeyType="next"
            value={form.otherName}
            onChangeText={(otherName) => edit({ otherName })}
            onSubmitEditing={() => institutionNumber.current?.focus()}
          />
        ) : null}
        <BaseInput
          refProp={institutionNumber}
          label="add_new_bank:institution_number"
          placeholder="add_new_bank:institution_digits"
          onPressHeader={() => setInfo('add_new_bank:institution_info')}
          keyboardType="numeric"
          returnKeyType="next"
          disabled={!isByHand}
          value={form.institutionNumber}
          onChangeText={(text) => edit({ institutionNumber: digitsOf(text, 4) })}
          onSubmitEditing={() => transitNumber.current?.focus()}
        />
        <BaseInput
          refProp={transitNumber}
          label="add_new_bank:transit_number"
          placeholder="add_new_bank:transit_digits"
          onPressHeader={() => setInfo('add_new_bank:transit_info')}
          keyboardType="numeric"
          returnKeyType="next"
          value={form.transitNumber}
          onChangeText={(text) => edit({ transitNumber: digitsOf(text, 5) })}
          onSubmitEditing={() => accountNumber.current?.focus()}
        />
        <BaseInput
          refProp={accountNumber}
          label="add_new_bank:account_number"
          placeholder="add_new_bank:account_digits"
          onPressHeader={() => setInfo('add_new_bank:account_info')}
          keyboardType="numeric"
          returnKeyType="done"
          value={form.accountNumber}
          onChangeText={(text) => edit({ accountNumber: digitsOf(text, 12) })}
        />
        <BaseInput
          label="add_new_bank:name"
          placeholder=""
          disabled
          value={holder}
          wrapperStyle={styles.holder}
        />
        <CheckBoxDark
          text="add_new_bank:desc"
          isChecked={isAgreed}
          isError={isConsentMissing}
          onPress={() => {
            setConsentMissing(false);
            setAgreed(!isAgreed);
          }}
        />
      </CardPage>
      <BottomSheetBankChooser isBankChooserVisible={isChoosing} closeBankChooser={closeChooser} />
      <FieldInfo isVisible={!!info} onHide={() => setInfo('')} textKey={info} />
    </>
  );
});

const styles = StyleSheet.create({
  content: { gap: scaleHeight(30), paddingTop: scaleHeight(24), paddingBottom: scaleHeight(20) },
  holder: { opacity: 0.75 },
});
