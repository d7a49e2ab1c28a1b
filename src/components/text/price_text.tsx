import type { StyleProp, TextStyle } from 'react-native';
import type { BigNumber } from '@/utils/decimal';
import { BaseText } from './base_text';
import { NumberText } from './number_text';

type Props = {
  /** Absent or 0 where nothing has been traded yet. */
  price?: BigNumber.Value;
  decimals?: number;
  style?: StyleProp<TextStyle>;
};

/** A market's last price; a dash while there is none. */
export const PriceText = ({ price, decimals, style }: Props) =>
  price ? (
    <NumberText prefix="$" decimalScale={decimals} style={style}>
      {price}
    </NumberText>
  ) : (
    <BaseText textKey="common:none" style={style} />
  );
