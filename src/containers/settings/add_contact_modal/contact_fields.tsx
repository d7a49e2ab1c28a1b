import { type Dispatch, type SetStateAction, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { WithdrawTemplateForm } from '@/api/enums/funding';
import type { CryptoAddress } from '@/api/records/address_book';
import { Switch } from '@/components/buttons/switch/switch';
import { RoundCheckBox } from '@/components/checkboxes/round_check_box';
import { BaseInput } from '@/components/inputs/base_input';
import { BaseText } from '@/components/text/base_text';
import { TEXT } from '@/config/theme';
import { useKeyboard } from '@/listeners/use_keyboard';
import { animateLayout } from '@/platform/layout_animation';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';
import { AddAvatarButton, ChosenAvatar } from './add_avatar_button';
import { ChoiceField } from './choice_field';
import {
  type ContactForm,
  canBeWhitelisted,
  cryptoAssets,
  networksFor,
  problemOf,
  toggleNoTag,
  withNetwork,
  withProduct,
} from './contact_form';

type Props = {
  form: ContactForm;
  edit: Dispatch<SetStateAction<ContactForm>>;
  /** As it is in the book. */
  contact?: CryptoAddress;
};

/** What is entered of a contact. While a list is open, it takes the place of what follows. */
export function ContactFields({ form, edit, contact }: Props) {
  const { product, network, address, tag, hasNoTag, isWhitelisted, picture } = form;
  const { keyboardShown } = useKeyboard();
  const [open, setOpen] = useState<'product' | 'network'>();
  const [isTyping, setTyping] = useState(false);
  const networks = networksFor(product);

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
        wrapperStyle={styles.field}
      />
      <ChoiceField
        label="contacts:add_new_contact.currency"
        icon={product?.iconMobile}
        items={cryptoAssets()}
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
          disabled={networks.length < 2}
        />
      )}
      {open ? null : (
        <>
          <BaseInput
            label="contacts:add_new_contact.address"
            placeholder="contacts:add_new_contact.address_placeholder"
            autoCapitalize="none"
            autoComplete="off"
            autoCorrect={false}
            spellCheck={false}
            value={address}
            onChangeText={(text) => edit({ ...form, address: text.trim() })}
            onFocus={() => setTyping(true)}
            onBlur={() => setTyping(false)}
            errorMessage={isTyping ? undefined : problemOf(form)}
            style={styles.address}
            placeholderStyle={styles.address}
            wrapperStyle={styles.field}
          />
          {network?.templateForm === WithdrawTemplateForm.AndDestinationTag ? (
            <View style={[styles.row, styles.field]}>
              <BaseInput
                label="send_receive:destination_tag"
                placeholder="send_receive:destination_tag"
                autoComplete="off"
                disabled={hasNoTag}
                value={tag}
                onChangeText={(text) => edit({ ...form, tag: text })}
                wrapperStyle={[styles.tag, hasNoTag && styles.faded]}
              />
              <RoundCheckBox
                isAlone
                text="send_receive:no_tag"
                isChecked={hasNoTag}
                onPress={() => {
                  Keyboard.dismiss();
                  edit(toggleNoTag(form));
                }}
              />
            </View>
          ) : null}
          {network?.templateForm === WithdrawTemplateForm.AndMemo ? (
            <BaseInput
              label="send_receive:memo"
              placeholder="send_receive:memo"
              autoComplete="off"
              value={tag}
              onChangeText={(text) => edit({ ...form, tag: text })}
              wrapperStyle={styles.field}
            />
          ) : null}
          {canBeWhitelisted(form, contact) ? (
            <View style={styles.row}>
              <BaseText textKey="contacts:add_new_contact.whitelist" style={styles.whitelist} />
              <Switch
                accessibilityLabel={i18n.t('contacts:add_new_contact.whitelist')}
                value={isWhitelisted}
                handleOnPress={(value) => edit({ ...form, isWhitelisted: value })}
              />
            </View>
          ) : null}
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  /** With room for its label. */
  field: { marginTop: scaleHeight(14) },
  address: { fontSize: TEXT.row.fontSize, lineHeight: TEXT.row.lineHeight },
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(16) },
  tag: { flex: 1 },
  faded: { opacity: 0.5 },
  whitelist: { ...TEXT.row, flex: 1 },
});
