/*
 * Lays out the app's buttons and switches in one column, in variants such as gradient, filled,
 * quiet and disabled, so that their looks can be compared. Presses lead to no real action:
 * handlers are either left out or do nothing. The two switches are the exception, as they share
 * one piece of state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackButton } from '@/components/buttons/back_button';
import { BaseButton } from '@/components/buttons/base_button';
import { IconButton } from '@/components/buttons/icon_button';
import { LinkButton } from '@/components/buttons/link_button';
import { Switch } from '@/components/buttons/switch/switch';
import { TabSwitch } from '@/components/buttons/tab_switch';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { i18n } from '@/translations';

/**
 * Fills handler props with a function that has no effect and keeps the same identity across
 * renders.
 */
const doNothing = () => undefined;

export function ButtonsSection() {
  // One flag feeds both switches, the second one inverted. It starts as true, so the first gets
  // true and the second false, and both positions show side by side.
  const [isOn, setIsOn] = useState(true);
  return (
    <View style={styles.section}>
      <BaseButton gradient text="common:continue" />
      <BaseButton gradient disabled text="common:continue" />
      <BaseButton style={styles.filled} text="common:confirm" />
      <BaseButton disabled style={styles.filled} text="common:confirm" />
      <BaseButton style={styles.quiet} text="common:cancel" textStyle={styles.quietText} />
      <LinkButton text="common:try_again" />
      <LinkButton isLarge text="sign_in:forgot_password" />
      <View style={styles.row}>
        <BackButton onPress={doNothing} style={styles.inRow} />
        <IconButton label="common:edit" type="material" name="edit" onPress={doNothing} />
        <Switch accessibilityLabel={i18n.t('common:enable')} handleOnPress={setIsOn} value={isOn} />
        <Switch accessibilityLabel={i18n.t('common:enable')} handleOnPress={setIsOn} value={!isOn} />
        <TabSwitch
          focusRight
          onSetLeftValue={doNothing}
          onSetRightValue={doNothing}
          titleLeft="common:send"
          titleRight="common:save"
        />
      </View>
    </View>
  );
}

/**
 * The zero offsets and relative position in inRow ask the back button to take its place in the
 * row's normal flow.
 */
const styles = StyleSheet.create({
  section: { gap: scaleHeight(20) },
  filled: { backgroundColor: COLORS.PICTON_BLUE },
  quiet: { backgroundColor: COLORS.CATSKILL },
  quietText: { color: COLORS.RHINO },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  inRow: { position: 'relative', top: 0, left: 0 },
});
