/*
 * Renders an editable address: a search field, with text inputs and a province picker passed to it
 * as children so that its suggestions can cover them. The form holds no draft of its own. Each
 * change goes out through `setAddress`, and the fields show it only once the parent passes the new
 * draft back as `address`.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseInput } from '@/components/inputs/base_input';
import { Question } from '@/components/text/question';
import { COLORS, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { TextKey } from '@/translations';
import { PickerField } from '../dropdown/picker_field';
import { provinceArray } from '../pick_lists/provinces';
import { type AddressDraft, parseTypedCountry } from './address_record';
import { AddressSearch } from './address_search';

type Props = {
  address: AddressDraft;
  /**
   * Receives a complete draft, not a patch. Edits in the fields copy the other parts of the
   * current draft, while a search result arrives as a newly built record.
   */
  setAddress: (address: AddressDraft) => void;
  withoutTitle?: boolean;
};

/**
 * The keys are also the names of the draft fields that `field` reads and writes, so a key must
 * match its field exactly. The province is absent because it has a picker instead of a text input.
 */
const LABELS = {
  country: 'verify_identity:address_step.country',
  city: 'verify_identity:address_step.city',
  unit: 'verify_identity:address_step.unit',
  building: 'verify_identity:address_step.building',
  street: 'verify_identity:address_step.street',
  postalCode: 'verify_identity:address_step.postal_code',
} as const satisfies Record<string, TextKey>;

/**
 * Form for an address, for dark backgrounds. The address search fills in the fields, and the user can edit them. The
 * form doesn't validate the address, so callers must do this.
 */
export const Address = memo(function Address({ address, setAddress, withoutTitle = false }: Props) {
  // This is a plain function called during rendering, not a component. A component defined here
  // would be a new type on each render, so its input would remount and lose focus after a
  // keystroke. Typing a country also sets its code: "Canada" gives `CA`, but "Canad" or "France"
  // gives an empty code, which `isAddressComplete` rejects.
  const field = (name: keyof typeof LABELS) => (
    <View style={styles.field}>
      <BaseInput
        label={LABELS[name]}
        placeholder=""
        value={address[name] ?? ''}
        onChangeText={(text) =>
          setAddress({ ...address, ...(name === 'country' ? parseTypedCountry(text) : { [name]: text }) })
        }
        autoComplete="off"
        autoCorrect={false}
        returnKeyType="done"
        isOnDark
      />
    </View>
  );

  return (
    <View>
      {withoutTitle ? null : <Question textKey="verify_identity:home_address" style={styles.title} />}
      <AddressSearch
        label="verify_identity:street_address"
        address={address}
        setAddress={setAddress}
        isOnDark
      >
        <View style={styles.fields}>
          <View style={styles.row}>{field('country')}</View>
          <View style={styles.row}>
            {field('city')}
            <View style={styles.field}>
              <PickerField
                label="personal_information:province"
                value={address.province ?? ''}
                items={provinceArray}
                onChoose={(province) => setAddress({ ...address, province })}
                isOnDark
                style={styles.province}
              />
            </View>
          </View>
          <View style={styles.row}>
            {field('unit')}
            {field('building')}
          </View>
          <View style={styles.row}>
            {field('street')}
            {field('postalCode')}
          </View>
        </View>
      </AddressSearch>
    </View>
  );
});

/**
 * `flex: 1` shares a row equally between its fields, so the country, alone in its row, takes the
 * full width.
 */
const styles = StyleSheet.create({
  title: { ...TEXT.heading, marginBottom: scaleHeight(40), textAlign: 'center', color: COLORS.WHITE },
  fields: { gap: scaleHeight(28), paddingTop: scaleHeight(34) },
  row: { flexDirection: 'row', gap: scaleWidth(20) },
  field: { flex: 1 },
  // The field for the province is as tall as the text fields beside it.
  province: { height: scaleHeight(42) },
});
