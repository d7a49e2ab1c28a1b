/*
 * Collects the details of a bank account and saves it. The form's state lives here and is passed
 * down to the fields, which report partial changes. On every render, the form and the user's name
 * are turned into a request, and the confirm button stays disabled while that request is
 * undefined. Confirming checks the consent first, then saves behind the loader, informs the page
 * that opened this one, and goes back.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { type ScrollView, StyleSheet } from 'react-native';
import { makeSaveRecord, type RecordKind } from '@/actions/requests/save_record';
import { sendWithLoader } from '@/actions/requests/send_with_loader';
import type { CreateBankAccountRequest, SavedBankAccount } from '@/api/records/bank_accounts';
import { BaseButton } from '@/components/buttons/base_button';
import { CheckBoxDark } from '@/components/checkboxes/check_box_dark';
import { BaseInput } from '@/components/inputs/base_input';
import { CardPage } from '@/components/wrappers/card_page';
import { useKeyboard } from '@/listeners/use_keyboard';
import { useKeyboardManager } from '@/listeners/use_keyboard_manager';
import type { RouteParams } from '@/navigation/routes/route_params';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight } from '@/platform/scale';
import { fetchBankAccounts } from '@/services/bank_accounts';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { BankFields } from './bank_fields';
import { type BankForm, buildBankAccount, EMPTY_BANK } from './bank_form';

/**
 * Tells the generic save function how to list, create and recognize bank accounts.
 */
const BANK_ACCOUNTS: RecordKind<CreateBankAccountRequest, SavedBankAccount> = {
  fetch: fetchBankAccounts,
  create: (account) => RestApiService.bankAccountsApi.bankAccountsCreate(account),
  // The three numbers identify an account. Description, bank name and holder are left out, so two
  // records that differ just in those have the same key.
  getKey: ({ bankCode, transitNumber, accountNumber }) => [bankCode, transitNumber, accountNumber],
};

/** Page on which the user saves a Canadian bank account for withdrawals. */
export const AddBank = observer(() => {
  useKeyboardManager();
  const appStore = useStores();
  const { goBack, isFocused } = useAppNavigation();
  const { params } = useRoute<RouteProp<RouteParams, 'AddBank'>>();
  const [form, setForm] = useState(EMPTY_BANK);
  // The initializer runs once, so a second attempt after a failure uses the same save function,
  // along with anything it remembers about the first attempt.
  const [save] = useState(() => makeSaveRecord(appStore, BANK_ACCOUNTS));
  const [isAgreed, setAgreed] = useState(false);
  const [isConsentMissing, setConsentMissing] = useState(false);
  const { keyboardShown } = useKeyboard();
  const page = useRef<ScrollView>(null);

  const { firstName, lastName } = appStore.userStore.userData ?? {};
  // Skips a missing name, so that no stray space remains. Without any name, the holder is empty,
  // no request is built, and the button stays disabled.
  const holder = [firstName, lastName].filter(Boolean).join(' ');
  const account = buildBankAccount(form, holder);
  // Merges into the latest form instead of the rendered one, so that two changes in quick
  // succession don't overwrite each other.
  const edit = (change: Partial<BankForm>) => setForm((known) => ({ ...known, ...change }));

  const confirm = async () => {
    // A missing consent doesn't disable the button. The press is needed to mark the checkbox as an
    // error.
    if (!isAgreed) {
      setConsentMissing(true);
      page.current?.scrollToEnd(); // scrolls to the consent checkbox, which the user has overlooked
      return;
    }
    // After a failed request, the page stays open with everything that the user has typed.
    if (!account || !(await sendWithLoader(appStore, () => save(account)))) return;
    // Runs even if the user has left the page in the meantime, because the account exists by now.
    params.callback();
    // The user may have navigated away during the request. Going back would then close a different
    // page.
    if (isFocused()) goBack();
  };

  return (
    <CardPage
      refProp={page}
      title="add_new_bank:title"
      isHeaderHidden={keyboardShown}
      contentContainerStyle={styles.content}
      footer={<BaseButton gradient disabled={!account} text="common:confirm" onPress={confirm} />}
    >
      <BankFields form={form} edit={edit} />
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
          // Any tap on the checkbox removes the error. It returns only after another attempt to
          // confirm without consent.
          setConsentMissing(false);
          setAgreed(!isAgreed);
        }}
      />
    </CardPage>
  );
});

const styles = StyleSheet.create({
  content: { gap: scaleHeight(30), paddingTop: scaleHeight(24), paddingBottom: scaleHeight(20) },
  holder: { opacity: 0.75 },
});
