/*
 * Shows an input for a network's tag or memo and, for destination tags only, a checkbox for
 * addresses without one. The network's template form decides which of these appear, if any. No
 * state is kept here: `tag` and `hasNoTag` come from the caller and go back together through
 * `edit`, so that they can't get out of step.
 */
import { Keyboard, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { WithdrawTemplateForm } from '@/api/enums/funding';
import { RoundCheckBox } from '@/components/checkboxes/round_check_box';
import { BaseInput } from '@/components/inputs/base_input';
import { TEXT } from '@/config/theme';
import type { WithdrawProviderConfig } from '@/config/web_config';
import { animateLayout } from '@/platform/layout_animation';
import { scaleWidth } from '@/platform/scale';
import { tagName } from '@/services/trading/crypto_address_check';
import type { TextKey } from '@/translations';

type Tag = { /** Destination tag or memo. */ tag: string; hasNoTag: boolean };

type Props = Tag & {
  network: Pick<WithdrawProviderConfig, 'templateForm'>;
  /**
   * Receives both values on each change, so the caller can store the object as it is.
   */
  edit: (change: Tag) => void;
  /** True to show the field's name above the field. */
  isLabelled?: boolean;
  hint?: TextKey;
  style?: StyleProp<ViewStyle>;
};

/** Value that tells the engine that an address needs no tag. */
const NO_TAG = '0';

/** Field for the destination tag or memo of an address. Hidden if the network uses neither. */
export function TagField({ network, tag, hasNoTag, edit, isLabelled, hint, style }: Props) {
  const isMemo = network.templateForm === WithdrawTemplateForm.AndMemo;
  // Don't add hooks below this return: they would be skipped for some networks, and React needs
  // the same hooks on each render.
  if (!isMemo && network.templateForm !== WithdrawTemplateForm.AndDestinationTag) return null;
  const name = tagName(network);
  const toggle = () => {
    Keyboard.dismiss();
    animateLayout();
    // `hasNoTag` is still the value from before the press. Checking the box gives `{ hasNoTag:
    // true, tag: '0' }`, which replaces any typed tag. Unchecking it empties the field, so that
    // the "0" isn't left behind as if the user had typed it.
    edit({ hasNoTag: !hasNoTag, tag: hasNoTag ? '' : NO_TAG });
  };
  return (
    <View style={[styles.row, style]}>
      <BaseInput
        label={isLabelled ? name : undefined}
        placeholder={name}
        autoComplete="off"
        disabled={hasNoTag}
        value={tag}
        onChangeText={(typed) => edit({ tag: typed, hasNoTag })}
        hintMessage={hint}
        style={styles.text}
        placeholderStyle={styles.text}
        wrapperStyle={[styles.field, hasNoTag && styles.faded]}
      />
      {isMemo ? null : (
        <RoundCheckBox isStandalone text="send_receive:no_tag" isChecked={hasNoTag} onPress={toggle} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(16) },
  text: { fontSize: TEXT.row.fontSize, lineHeight: TEXT.row.lineHeight },
  field: { flex: 1 },
  faded: { opacity: 0.5 },
});
