/*
 * A pressable row shows the current label in a disabled input, and a press opens
 * `AdditionalInformationModal` with the list. The component holds no state: the parent owns both
 * the visibility and the choice, and gets changes through `setVisible` and `setValue`. What comes
 * back is the item's value, whereas what is displayed is its label, so the parent has to translate
 * between them if they differ.
 */
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { Icons } from '@/components/icons/icons';
import { BaseInput } from '@/components/inputs/base_input';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { type AnyText, i18n } from '@/translations';
import { AdditionalInformationModal } from './additional_information_modal';
import type { PickerItem } from './picker/picker_items';

/**
 * For an item with the label "Canada" and the value "CA", `setValue` receives "CA", and the parent
 * then passes "Canada" as `value` and "CA" as `chosen`. If `chosen` is left out, the label serves
 * as both.
 */
type Props = {
  visible: boolean;
  setVisible: (visible: boolean) => void;
  /** Label of the item that the user has picked from `pickerData`. The form field shows this label. */
  value: string;
  /**
   * Value of the item that the user has picked from `pickerData`. Only needed if the item's value differs from its
   * label.
   */
  chosen?: string;
  /**
   * Receives the picked item's value as a string, not its label.
   */
  setValue: (value: string) => void;
  /**
   * Names the field, the list and the button for screen readers.
   */
  label: AnyText;
  pickerData: readonly PickerItem[];
  isIconVisible?: boolean;
  isOnDark?: boolean;
  /**
   * Applied after the field's own input style, so it can override the height.
   */
  style?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<TextStyle>;
  iconBackgroundStyle?: StyleProp<ViewStyle>;
};

/** Form field whose value the user picks from a list. */
export function ToggleableAdditionalInformationModal({
  visible,
  setVisible,
  value,
  chosen = value,
  setValue,
  label,
  pickerData,
  isIconVisible = false,
  isOnDark,
  style,
  iconStyle,
  iconBackgroundStyle,
}: Props) {
  // Handles the end of a selection. Without an argument it only closes the list and leaves the
  // earlier choice as it was.
  const confirm = (picked?: PickerItem['value']) => {
    // Compared with undefined rather than tested for truth, so that 0 or an empty string still
    // counts as a choice. A numeric 0 reaches the parent as "0".
    if (picked !== undefined) setValue(String(picked));
    setVisible(false);
  };
  return (
    <>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={i18n.t(label)}
        accessibilityValue={{ text: value }}
        activeOpacity={0.7}
        onPress={() => setVisible(true)}
        style={styles.field}
      >
        <BaseInput
          disabled
          isOnDark={isOnDark}
          placeholder=""
          label={label}
          value={value}
          style={[styles.input, style]}
        />
        {isIconVisible ? (
          <View style={[styles.badge, isOnDark && styles.darkBadge, iconBackgroundStyle]}>
            <Icons
              type="octicons"
              name="triangle-down"
              size={20}
              style={[isOnDark && styles.darkIcon, iconStyle]}
            />
          </View>
        ) : null}
      </TouchableOpacity>
      <AdditionalInformationModal
        isVisible={visible}
        hide={() => setVisible(false)}
        pickerData={pickerData}
        chosen={{ label: value, value: chosen }}
        confirm={confirm}
        name={label}
      />
    </>
  );
}

/**
 * The badge is positioned absolutely at the right edge, so it lies over the input and doesn't
 * narrow it.
 */
const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  input: { height: scaleHeight(50) },
  badge: {
    position: 'absolute',
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(30),
    height: scaleHeight(30),
    borderRadius: scaleHeight(6),
    backgroundColor: COLORS.CATSKILL_WHITE,
  },
  darkBadge: { backgroundColor: COLORS.RHINO },
  darkIcon: { color: COLORS.WHITE },
});
