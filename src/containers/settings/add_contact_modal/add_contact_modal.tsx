import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CryptoAddress } from '@/api/records/address_book';
import { BaseButton } from '@/components/buttons/base_button';
import { cardStyles } from '@/components/overlays/card_styles';
import { CloseButton } from '@/components/overlays/close_button';
import { FittingScroll } from '@/components/overlays/fitting_scroll';
import { Sheet } from '@/components/overlays/sheet';
import { Shield } from '@/components/overlays/shield';
import { Spinner } from '@/components/spinner';
import { BaseText } from '@/components/text/base_text';
import { PageFooter } from '@/components/wrappers/page_footer';
import { SIZES } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n, phrase } from '@/translations';
import { ContactFields } from './contact_fields';
import { canSave, createEmptyForm, createFormFor, type Destination } from './contact_form';
import { RevokeBox } from './revoke_box';
import { SavedCard } from './saved_card';
import { AddContactStep, useSaveContact } from './use_save_contact';

type Props = {
  isVisible: boolean;
  hide: () => void;
  /**
   * Contact to edit. If undefined, the sheet creates a new contact. Change the component's `key` each time the sheet
   * opens, so that the form is reset.
   */
  defaultContact?: CryptoAddress;
  /** Called after a request that may have changed the address book, even if the user has already closed the sheet. */
  onCreated: () => void;
  navigateToSend: (destination: Destination) => void;
};

const ADDING = {
  title: 'contacts:add_new_contact.title',
  save: 'contacts:add_new_contact.create_new_address',
  done: 'contacts:add_new_contact.success_title',
} as const;
const EDITING = {
  title: 'contacts:add_new_contact.edit',
  save: 'contacts:add_new_contact.edit_address',
  done: 'contacts:add_new_contact.edit_title',
} as const;

/** Sheet for creating or editing a contact, and for whitelisting its address. */
export function AddContactModal({ isVisible, hide, defaultContact, onCreated, navigateToSend }: Props) {
  const [form, setForm] = useState(() =>
    defaultContact ? createFormFor(defaultContact) : createEmptyForm(),
  );
  const { step, saved, save } = useSaveContact(defaultContact, onCreated);
  const texts = defaultContact ? EDITING : ADDING;
  const isEntering = step === AddContactStep.EnteringInfo;
  const isDone = step === AddContactStep.Success;

  const send = () => {
    if (saved) navigateToSend(saved);
    hide();
  };
  return (
    <Sheet
      hasClose
      isVisible={isVisible}
      hide={hide}
      name={texts.title}
      height={SIZES.HEIGHT - scaleHeight(80)}
    >
      <View style={styles.header}>
        {isEntering ? (
          <BaseText accessibilityRole="header" textKey={texts.title} style={cardStyles.centredTitle} />
        ) : null}
        <CloseButton onPress={hide} style={styles.close} />
      </View>
      {isEntering || isDone ? (
        <FittingScroll key={step} contentContainerStyle={styles.content} style={styles.fill}>
          {isDone ? (
            <SavedCard title={texts.done} form={form} />
          ) : (
            <ContactFields form={form} edit={setForm} contact={saved} />
          )}
          {isEntering && saved ? <RevokeBox contact={saved} hide={hide} onRevoked={onCreated} /> : null}
        </FittingScroll>
      ) : (
        <Spinner style={styles.fill} />
      )}
      <Shield isWaiting={step === AddContactStep.Loading} />
      <PageFooter bottomSpace={SIZES.SHEET_FOOT}>
        {isEntering ? (
          <BaseButton gradient disabled={!canSave(form)} text={texts.save} onPress={() => void save(form)} />
        ) : null}
        {isDone ? (
          <BaseButton
            gradient
            text={phrase(`${i18n.t('contacts:add_new_contact.send')} ${form.product?.symbol}`)}
            onPress={send}
          />
        ) : null}
      </PageFooter>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  header: { justifyContent: 'center', minHeight: scaleHeight(34), marginHorizontal: scaleWidth(20) },
  close: { position: 'absolute', right: 0 },
  fill: { flex: 1 },
  content: { gap: scaleHeight(16), paddingVertical: scaleHeight(16), paddingHorizontal: scaleWidth(20) },
});
