import { withCents } from '@/utils/amount_digits';
import { decimalOrZero } from '@/utils/decimal';
import { ActivityInfo, type InfoSheet } from './activity_info';

type Props = InfoSheet & {
  date: string;
  type: string;
  transactionId: number;
  /** Of the account, after the entry. */
  balance: string;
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
        { label: 'wallet:activity.transaction_id', value: String(transactionId) },
        {
          label: 'wallet:activity.balance',
          value: `${withCents(decimalOrZero(balance).toFormat(), assetSymbol)} ${assetSymbol}`,
        },
      ]}
    />
  );
};
