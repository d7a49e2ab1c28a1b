import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { type AnyText, i18n } from '@/translations';
import { Switch } from '../../buttons/switch/switch';

type Props = {
  /** What it switches, for screen readers. */
  name: AnyText;
  /** How it starts; later changes of it count for nothing. */
  start?: boolean;
  /** Shown in place of the switch's own value. */
  value?: boolean;
  /** Gets the switch's own new value; an owner who gives `value` decides by itself what comes of it. */
  onSwitch?: (isOn: boolean) => void;
  disabled?: boolean;
  /** While it is disabled. */
  disabledStyle?: StyleProp<ViewStyle>;
};

/** The switch at the end of a row, which remembers how it stands. */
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
