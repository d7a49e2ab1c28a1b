/*
 * Shows text fields in their main states: empty, filled, hidden, disabled, with a hint and with an
 * error. Three of them can be edited, each backed by its own state, while the others get a
 * constant value.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AddressInput } from '@/components/inputs/address_input';
import { scaleHeight } from '@/platform/scale';
import { phrase } from '@/translations';
import { BaseInput, BaseText } from '../library/components';

/**
 * Fields without onChangeText are there for their look: the section stores nothing typed into
 * them, and their value prop stays the same.
 */
export function InputsSection() {
  // Kept as a plain string without commas; grouping is requested from the field through
  // addCommasToValue.
  const [amount, setAmount] = useState('1234567.5');
  const [address, setAddress] = useState('0x52908400098527886E0F7030069857D2E4169EE7');
  // Starts with text so that the field with secureTextEntry has something to hide.
  const [password, setPassword] = useState('correct horse');
  return (
    <View style={styles.section}>
      <BaseInput label={phrase('Email')} placeholder={phrase('name@example.com')} value="" />
      <BaseInput
        addCommasToValue
        keyboardType="decimal-pad"
        label={phrase('Amount')}
        onChangeText={setAmount}
        onPressHeader={() => undefined}
        placeholder={phrase('0.00')}
        sublabel={<BaseText textKey={phrase('Available 20,000.00 CAD')} />}
        value={amount}
      >
        <BaseText textKey={phrase('CAD')} />
      </BaseInput>
      <BaseInput
        hintMessage={phrase('8 to 64 characters')}
        label={phrase('Password')}
        onChangeText={setPassword}
        placeholder=""
        secureTextEntry
        value={password}
      />
      <BaseInput
        errorMessage="default_errors:email_error"
        label={phrase('Email')}
        placeholder=""
        value="name@example"
      />
      <BaseInput
        descriptionMessage={phrase('Interac takes up to 30 minutes')}
        disabled
        label={phrase('Account')}
        placeholder=""
        value="Main account"
      />
      <BaseInput hasError placeholder={phrase('Framed')} value="" />
      <AddressInput
        label={phrase('Address')}
        onChangeText={setAddress}
        placeholder={phrase('Wallet address')}
        value={address}
      />
    </View>
  );
}

/**
 * The section has no horizontal padding of its own, only a gap between fields and space above and
 * below.
 */
const styles = StyleSheet.create({ section: { gap: scaleHeight(38), paddingVertical: scaleHeight(13) } });
