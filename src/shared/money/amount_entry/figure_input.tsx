import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { BaseInput } from '@/components/inputs/base_input';
import { COLORS, FONTS } from '@/config/theme';
import { scaleFigure } from '@/platform/scale';
import { getAmountStyle } from './amount_style';

type Props = Omit<ComponentProps<typeof BaseInput>, 'placeholder' | 'placeholderStyle'> & {
  value: string;
  placeholder?: '' | 'common:zero';
  /** Font size of short amounts. Long amounts are smaller, so that they fit. */
  size?: number;
};

/** Large field for the main amount of a page. */
export function FigureInput({ value, placeholder = 'common:zero', size = 62, style, ...rest }: Props) {
  const digits = getAmountStyle(value, size);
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
