/*
 * Lets the user enter how much of the chosen product to give, while the parent holds the amount
 * and moves between the steps.
 */
import { observer } from 'mobx-react-lite';
import { CardPage } from '@/components/wrappers/card_page';
import type { ProductConfig } from '@/config/web_config';
import { getAvailableBalance } from '@/services/trading/positions';
import { AmountEntry } from '@/shared/money/amount_entry/amount_entry';
import { AmountFooter } from '@/shared/money/amount_entry/amount_footer';
import { useStores } from '@/stores/context';

type Props = {
  product: ProductConfig;
  amount: string;
  onChange: (amount: string) => void;
  back: () => void;
  next: () => void;
};

export const AmountStep = observer(({ product, amount, onChange, back, next }: Props) => {
  const { accountPositions } = useStores().userStore;
  const position = accountPositions.find(({ ProductId }) => ProductId === product.productId);
  // Without any positions the limit stays undefined instead of being computed from a missing
  // position. If there are positions but none for this product, `getAvailableBalance` receives
  // undefined.
  const available = accountPositions.length ? getAvailableBalance(position) : undefined;
  // The field and the footer share this object, so both work with the same amount and limits.
  const entry = { amount, onChange, limits: { decimals: product.decimalPlaces, available } };
  return (
    <CardPage title="gifts:send_gift" back={back} footer={<AmountFooter {...entry} confirm={next} />}>
      <AmountEntry autoFocus product={product} estimatePrefix="~" {...entry} />
    </CardPage>
  );
});
