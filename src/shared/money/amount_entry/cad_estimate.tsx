/*
 * Multiplies the entered amount by the product's price in Canadian dollars and passes the result
 * to `AmountText`. The price is read inside `observer`, so that a change to an observable price
 * updates the estimate.
 */
import { observer } from 'mobx-react-lite';
import type { StyleProp, TextStyle } from 'react-native';
import { AmountText } from '@/components/text/amount_text';
import { useStores } from '@/stores/context';
import { CAD } from '@/utils/amount_text';
import { decimalOrZero } from '@/utils/decimal';

type Props = { productId: number; amount: string; prefix?: string; style?: StyleProp<TextStyle> };

/** Estimated Canadian-dollar value of an amount, or a dash if no price is known. */
export const CadEstimate = observer(({ productId, amount, prefix = '~$', style }: Props) => {
  // If this is undefined, the multiplication is skipped and undefined is passed on, so an unknown
  // price doesn't look like a value of zero.
  const price = useStores().getPriceInCad(productId);
  return (
    <AmountText of={CAD} prefix={prefix} style={style}>
      {price && decimalOrZero(amount).times(price)}
    </AmountText>
  );
});
