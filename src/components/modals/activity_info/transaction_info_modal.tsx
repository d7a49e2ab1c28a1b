/*
 * Lays out one account transaction as rows of an `ActivityInfo`, which gets `isVisible` and `hide`
 * through the rest props. The id and the balance are optional, but their rows stay in place,
 * because only empty codes are left out.
 */
import { OmsService } from '@/services/oms_service';
import { amountText } from '@/utils/amount_text';
import { orDash } from '@/utils/or_dash';
import { ActivityInfo, type InfoSheet } from './activity_info';

type Props = InfoSheet & {
  date: string;
  type: string;
  transactionId?: number;
  /** Balance of the account after this transaction. */
  balance?: number;
  /**
   * Finds the product by which the balance is formatted; `TradeInfoModal` looks its product up by
   * a numeric id instead.
   */
  assetSymbol: string;
};

export const TransactionInfoModal = (props: Props) => {
  const { date, type, transactionId, balance, assetSymbol, ...sheet } = props;
  return (
    <ActivityInfo
      {...sheet}
      title="wallet:activity.transaction"
      fields={[
        { label: 'wallet:activity.date', value: date },
        { label: 'wallet:activity.type', value: type },
        { label: 'wallet:activity.transaction_id', value: orDash(transactionId) },
        { label: 'wallet:activity.balance', value: amountText(balance, OmsService.getProduct(assetSymbol)) },
      ]}
    />
  );
};
