import type { StyleProp, TextStyle } from 'react-native';
import type { BigNumber } from '@/utils/decimal';
import { BaseText } from './base_text';
import { NumberText } from './number_text';

type Props = {
  /** Last price of the market. Undefined or 0 if unknown. */
  price?: BigNumber.Value;
  decimals?: number;
  style?: StyleProp<TextStyle>;
};

/** Last price of a market, or a dash if there is none. */
export const PriceText = ({ price, decimals, style }: Props) =>
  price ? (
    <NumberText prefix="$" decimalScale={decimals} style={style}>
      {price}
    </NumberText>
  ) : (
    <BaseText textKey="common:none" style={style} />
  );
