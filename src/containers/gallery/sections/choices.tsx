/*
 * Shows check boxes, round check boxes and menu choices in their checked, unchecked, error and
 * disabled states, on light and dark backgrounds. A single flag drives the boxes that can be
 * pressed, some directly and some inverted, so one press changes them together. The menu choices
 * have fixed states.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { phrase } from '@/translations';
import { CheckBox, CheckBoxDark, ChoosingItem, RoundCheckBox } from '../library/components';

const doNothing = () => undefined;
/**
 * Shared by three boxes, so the light and dark variants can be compared with the same long label.
 */
const CONSENT = phrase('I agree that my bank account is debited for each purchase that I make.');

export function ChoicesSection() {
  const [isChecked, setIsChecked] = useState(true);
  // Inverts the value seen by the current render. It starts as true, so "Last" is checked and
  // "Bid" is not; after one press they swap. The disabled "Ask" stays unchecked, as its flag is
  // constant.
  const flip = () => setIsChecked(!isChecked);
  return (
    <View style={styles.section}>
      <CheckBox isChecked={isChecked} onPress={flip} text={CONSENT} />
      <CheckBox isChecked={!isChecked} onPress={flip} onPressInfo={doNothing} text={phrase('Marketing')} />
      <View style={styles.row}>
        <RoundCheckBox isChecked={isChecked} onPress={flip} text={phrase('Last')} />
        <RoundCheckBox isChecked={!isChecked} onPress={flip} text={phrase('Bid')} />
        <RoundCheckBox disabled isChecked={false} onPress={doNothing} text={phrase('Ask')} />
      </View>
      <CheckBoxDark isChecked={isChecked} onPress={flip} text={CONSENT} />
      <CheckBoxDark isChecked={!isChecked} isError onPress={flip} text={CONSENT} />
      <View>
        <ChoosingItem active onPress={doNothing} title={phrase('Transactions')} />
        <ChoosingItem active={false} iconName="wallet" onPress={doNothing} title={phrase('Wallet')} />
        <ChoosingItem disabled iconName="gift" iconType="ant" onPress={doNothing} title={phrase('Gift')} />
      </View>
      <View style={styles.dark}>
        <ChoosingItem active isDark onPress={doNothing} title={phrase('Candles')} />
        <ChoosingItem iconName="curve" isDark onPress={doNothing} title={phrase('Line')} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: scaleHeight(20) },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  dark: { padding: scaleHeight(8), backgroundColor: COLORS.PORT },
});
