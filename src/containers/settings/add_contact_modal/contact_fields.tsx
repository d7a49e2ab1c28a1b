import { type Dispatch, type SetStateAction, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import type { CryptoAddress } from '@/api/records/address_book';
import { BaseInput } from '@/components/inputs/base_input';
import { useKeyboard } from '@/listeners/use_keyboard';
import { animateLayout } from '@/platform/layout_animation';
import { scaleHeight } from '@/platform/scale';
import { AddAvatarButton, ChosenAvatar } from './add_avatar_button';
import { AddressFields } from './address_fields';
import { ChoiceField } from './choice_field';
import { type ContactForm, getCryptoAssets, getSendNetworks, withNetwork, withProduct } from './contact_form';

type Props = {
  form: ContactForm;
  edit: Dispatch<SetStateAction<ContactForm>>;
  /** Contact as stored in the address book. Undefined while the user creates a new contact. */
  contact?: CryptoAddress;
};

/** Fields of the contact form. While a list of choices is open, the fields below the list are hidden. */
export function ContactFields({ form, edit, contact }: Props) {
  const { product, network, picture } = form;
  const { keyboardShown } = useKeyboard();
  const [open, setOpen] = useState<'product' | 'network'>();
  const networks = getSendNetworks(product);

  const show = (list?: typeof open) => {
    Keyboard.dismiss();
    animateLayout();
    setOpen(list);
  };
  const chooseFrom = (changed: ContactForm) => {
    show();
    edit(changed);
  };

  return (
    <>
      {keyboardShown ? null : picture ? (
        <ChosenAvatar uri={picture.uri} drop={() => edit({ ...form, picture: undefined })} />
      ) : (
        <AddAvatarButton setAvatar={(chosen) => edit((known) => ({ ...known, picture: chosen }))} />
      )}
      <BaseInput
        label="contacts:add_new_contact.name"
        placeholder="contacts:add_new_contact.name"
        autoComplete="off"
        value={form.name}
        onChangeText={(name) => edit({ ...form, name })}
        wrapperStyle={styles.name}
      />
      <ChoiceField
        label="contacts:add_new_contact.currency"
        icon={product?.iconMobile}
        items={getCryptoAssets()}
        chosen={product}
        nameOf={({ fullName, symbol }) => `${fullName} (${symbol})`}
        choose={(chosen) => chooseFrom(withProduct(form, chosen))}
        isOpen={open === 'product'}
        toggle={() => show(open ? undefined : 'product')}
      />
      {open === 'product' ? null : (
        <ChoiceField
          label="contacts:add_new_contact.provider"
          items={networks}
          chosen={network}
          nameOf={(one) => one.network}
          choose={(chosen) => chooseFrom(withNetwork(form, chosen))}
          isOpen={open === 'network'}
          toggle={() => show(open ? undefined : 'network')}
          disabled={networks.every((one) => one === network)}
        />
      )}
      {open ? null : <AddressFields form={form} edit={edit} contact={contact} />}
    </>
  );
}

const styles = StyleSheet.create({
  name: { marginTop: scaleHeight(14) }, // Leaves space for the field's label.
});
