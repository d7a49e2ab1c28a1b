import type { SharedValue } from 'react-native-reanimated';
import { withPrefix } from '@/utils/amount_text';
import type { BigNumber } from '@/utils/decimal';
import { AnimatedText } from './animated_text';
import { FormattedNumber, type FormattedNumberProps } from './formatted_number';
import { formatNumber, type NumberLook } from './number_text_format';

type Props = FormattedNumberProps &
  NumberLook & {
    children?: BigNumber.Value | null;
    prefix?: string;
    suffix?: string;
    /**
     * Formatted text that can change without re-rendering the component. If set, all other formatting properties are
     * ignored.
     */
    animatedText?: SharedValue<string>;
    animatedColor?: SharedValue<string>;
  };

/** Shows a price or a percentage. For amounts, use `AmountText`. */
export function NumberText({
  children,
  decimalScale,
  fixedDecimalScale,
  thousandSeparator,
  cutLength,
  prefix = '',
  suffix = '',
  animatedText,
  animatedColor,
  ...rest
}: Props) {
  if (animatedText) return <AnimatedText text={animatedText} color={animatedColor} style={rest.style} />;
  const look = { decimalScale, fixedDecimalScale, thousandSeparator, cutLength };
  return (
    <FormattedNumber {...rest}>{withPrefix(prefix, formatNumber(children, look)) + suffix}</FormattedNumber>
  );
}
