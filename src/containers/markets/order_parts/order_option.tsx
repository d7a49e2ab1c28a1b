import { StyleSheet, View } from 'react-native';
import { RoundCheckBox } from '@/components/checkboxes/round_check_box';
import { BaseText } from '@/components/text/base_text';
import { INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { TextKey } from '@/translations';

type Props<Type> = {
  title: TextKey;
  options: readonly { title: TextKey; type: Type }[];
  chosen: Type;
  choose: (type: Type) => void;
};

const TOUCH_HEIGHT = { top: 10, bottom: 10 };

/** Radio buttons for an option of an order, such as the time in force. */
export const OrderOption = <Type extends number>({ title, options, chosen, choose }: Props<Type>) => (
  <View accessibilityRole="radiogroup">
    <BaseText textKey={title} capitalize style={styles.title} />
    <View style={styles.options}>
      {options.map((option) => (
        <RoundCheckBox
          key={option.type}
          text={option.title}
          isChecked={option.type === chosen}
          onPress={() => choose(option.type)}
          hitSlop={TOUCH_HEIGHT}
        />
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  title: { ...TEXT.caption, marginBottom: scaleHeight(10), color: INK.quiet },
  options: { flexDirection: 'row', flexWrap: 'wrap', columnGap: scaleWidth(18), rowGap: scaleHeight(14) },
});
