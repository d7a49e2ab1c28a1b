import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { type AnyText, i18n } from '@/translations';
import { Switch } from '../../buttons/switch/switch';

type Props = {
  /** Label for screen readers. */
  name: AnyText;
  /** Initial state of the switch. Later changes to this prop have no effect. */
  start?: boolean;
  /** State of the switch, if the caller controls it. */
  value?: boolean;
  /**
   * Called when the user presses the switch. `isOn` is the new state only if the switch keeps its own state. If you set
   * `value`, the new state is `!value`.
   */
  onSwitch?: (isOn: boolean) => void;
  disabled?: boolean;
  disabledStyle?: StyleProp<ViewStyle>;
};

/** Switch at the end of a row. It keeps its own state unless the caller controls it. */
export function RowSwitch({ name, start = false, value, onSwitch, disabled, disabledStyle }: Props) {
  const [isOn, setIsOn] = useState(start);
  const flip = () => {
    setIsOn(!isOn);
    onSwitch?.(!isOn);
  };
  return (
    <View style={disabled && disabledStyle}>
      <Switch
        accessibilityLabel={i18n.t(name)}
        disabled={disabled}
        handleOnPress={flip}
        value={value ?? isOn}
      />
    </View>
  );
}
