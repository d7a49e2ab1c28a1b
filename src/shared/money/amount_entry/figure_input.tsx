import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { BaseInput } from '@/components/inputs/base_input';
import { fitText } from '@/components/text/fitting_text';
import { COLORS, FONTS, SIZES } from '@/config/theme';
import { scaleFigure, scaleWidth } from '@/platform/scale';
import { addCommas } from '@/utils/number_format';

const ROOM = SIZES.WIDTH - scaleWidth(40);

type Props = Omit<ComponentProps<typeof BaseInput>, 'placeholder' | 'placeholderStyle'> & {
  value: string;
  placeholder?: '' | 'common:zero';
  /** Font size of short amounts. Long amounts are smaller, so that they fit. */
  size?: number;
};

/** Large field for the main amount of a page. */
export function FigureInput({ value, placeholder = 'common:zero', size = 62, style, ...rest }: Props) {
  const { fontSize } = fitText(addCommas(value), ROOM, scaleFigure(size)).style;
  const digits = { fontSize, lineHeight: fontSize * 1.2 };
  return (
    <BaseInput
      value={value}
      placeholder={placeholder}
      keyboardType="numeric"
      autoComplete="off"
      addCommasToValue
      maxFontSizeMultiplier={1} // The amount already fills its space.
      style={[styles.figure, digits, style]}
      placeholderStyle={digits}
      {...rest}
    />
  );
}

const styles = StyleSheet.create({
  figure: {
    height: scaleFigure(84),
    borderBottomWidth: 0,
    textAlign: 'center',
    color: COLORS.HAITI,
    fontFamily: FONTS.SEMI,
  },
});
