import { type Dispatch, type SetStateAction, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CryptoAddress } from '@/api/records/address_book';
import { Switch } from '@/components/buttons/switch/switch';
import { AddressInput } from '@/components/inputs/address_input';
import { BaseText } from '@/components/text/base_text';
import { TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { TagField } from '@/shared/money/tag_field';
import { i18n } from '@/translations';
import { type ContactForm, canBeWhitelisted, getAddressError } from './contact_form';

type Props = {
  form: ContactForm;
  edit: Dispatch<SetStateAction<ContactForm>>;
  /** Contact as stored in the address book. Undefined while the user creates a new contact. */
  contact?: CryptoAddress;
};

/** Fields for a contact's address, its tag, and whether to whitelist the address. */
export function AddressFields({ form, edit, contact }: Props) {
  const { network, address, tag, hasNoTag, isWhitelisted } = form;
  const [isTyping, setTyping] = useState(false);
  return (
    <>
      <AddressInput
        label="contacts:add_new_contact.address"
        placeholder="contacts:add_new_contact.address_placeholder"
        value={address}
        onChangeText={(text) => edit({ ...form, address: text })}
        onFocus={() => setTyping(true)}
        onBlur={() => setTyping(false)}
        errorMessage={isTyping ? undefined : getAddressError(form)}
        wrapperStyle={styles.field}
      />
      {network ? (
        <TagField
          isLabelled
          network={network}
          tag={tag}
          hasNoTag={hasNoTag}
          edit={(change) => edit({ ...form, ...change })}
          style={styles.field}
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
  );
}

const styles = StyleSheet.create({
  /** Leaves space for the field's label. */
  field: { marginTop: scaleHeight(14) },
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(16) },
  whitelist: { ...TEXT.row, flex: 1 },
});
