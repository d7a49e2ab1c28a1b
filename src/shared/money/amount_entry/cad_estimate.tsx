import { observer } from 'mobx-react-lite';
import type { StyleProp, TextStyle } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { NumberText } from '@/components/text/number_text';
import { priceInCad } from '@/services/trading/price_in_cad';
import { useStores } from '@/stores/context';
import { decimalOrZero } from '@/utils/decimal';

type Props = { productId: number; amount: string; prefix?: string; style?: StyleProp<TextStyle> };

/** About what an amount is worth; a dash while there is no price. */
export const CadEstimate = observer(({ productId, amount, prefix = '~$', style }: Props) => {
  const { marketStore, utilsStore } = useStores();
  const price = priceInCad(productId, marketStore.marketsMobile, utilsStore.exchangeRates);
  if (price === undefined) return <BaseText textKey="common:none" style={style} />;
  const value = decimalOrZero(amount).times(price);
  return (
    <NumberText decimalScale={value.isZero() ? 0 : 2} prefix={prefix} suffix=" CAD" style={style}>
      {value}
    </NumberText>
  );
});
