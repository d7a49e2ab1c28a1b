/*
 * Lets the user enter how much of the chosen product to give, while the parent holds the amount
 * and moves between the steps.
 */
import { observer } from 'mobx-react-lite';
import { CardPage } from '@/components/wrappers/card_page';
import type { ProductConfig } from '@/config/web_config';
import { getSpendable } from '@/services/trading/positions';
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
  // Reading the positions during render lets `observer` draw the step again with a new limit when
  // the store replaces them.
  const available = getSpendable(useStores().userStore.accountPositions, product.productId);
  // Shared by the field and the footer, so that both use the same limits.
  const entry = { amount, onChange, limits: { decimals: product.decimalPlaces, available } };
  return (
    <CardPage title="gifts:send_gift" back={back} footer={<AmountFooter {...entry} confirm={next} />}>
      <AmountEntry autoFocus product={product} estimatePrefix="~" {...entry} />
    </CardPage>
  );
});
