/*
 * Shows an address search with the fields of the address below it. The search and the fields work
 * on the same draft, which the caller owns: both start from `address` and hand a new one to
 * `setAddress`. The country is display only, the province comes from a list, and the other fields
 * are typed.
 */
import { StyleSheet, View } from 'react-native';
import { BaseInput } from '@/components/inputs/base_input';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { AddressDraft } from '@/shared/people/personal_data/address/address_record';
import { AddressSearch } from '@/shared/people/personal_data/address/address_search';
import { PickerField } from '@/shared/people/personal_data/dropdown/picker_field';
import { provinceArray } from '@/shared/people/personal_data/pick_lists/provinces';
import type { TextKey } from '@/translations';
import { ReadOnly } from './read_only';

type Props = { address: AddressDraft; setAddress: (address: AddressDraft) => void };

/**
 * The keys double as the names of the draft fields that `field` reads and writes.
 */
const LABELS = {
  city: 'verify_identity:address_step.city',
  street: 'verify_identity:address_step.street',
  postalCode: 'verify_identity:address_step.postal_code',
  unit: 'verify_identity:address_step.unit',
  building: 'verify_identity:address_step.building',
} as const satisfies Record<string, TextKey>;

/** Matches line breaks, which pasted addresses can contain. */
const LINE_BREAKS = /\s*[\r\n]\s*/g;

/** Tab for the user's address. The address search fills in all fields, and most of them can be edited. */
export function ContactTab({ address, setAddress }: Props) {
  // The set removes the duplicate for Canadian addresses: "CA" or an empty code gives ["CA"],
  // while "US" gives ["US", "CA"].
  const countries = new Set([address.countryCode || 'CA', 'CA']);
  // Called as a function and not rendered as a component, because a component type created on each
  // render would remount the input and lose focus at every keystroke. Long values can wrap, but
  // Return leaves the field, and a pasted "12 Main St\nUnit 4" becomes "12 Main St Unit 4".
  const field = (name: keyof typeof LABELS) => (
    <BaseInput
      multiline
      submitBehavior="blurAndSubmit"
      label={LABELS[name]}
      placeholder=""
      value={address[name] ?? ''}
      onChangeText={(text) => setAddress({ ...address, [name]: text.replace(LINE_BREAKS, ' ') })}
      autoComplete="off"
      autoCorrect={false}
      returnKeyType="done"
    />
  );
  return (
    <AddressSearch
      hasButton
      countries={[...countries]}
      label="personal_information:search"
      address={address}
      setAddress={setAddress}
    >
      <View style={styles.fields}>
        <ReadOnly label="verify_identity:address_step.country" value={address.country} />
        <PickerField
          label="personal_information:province"
          value={address.province ?? ''}
          items={provinceArray}
          onChoose={(province) => setAddress({ ...address, province })}
        />
        {field('city')}
        {field('street')}
        {field('postalCode')}
        <View style={styles.row}>
          <View style={styles.half}>{field('unit')}</View>
          <View style={styles.half}>{field('building')}</View>
        </View>
      </View>
    </AddressSearch>
  );
}

const styles = StyleSheet.create({
  fields: { gap: scaleHeight(30), paddingTop: scaleHeight(4) },
  row: { flexDirection: 'row', gap: scaleWidth(20) },
  half: { flex: 1 },
});
