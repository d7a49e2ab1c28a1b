import { toFixed } from '@/services/trading/decimals';
import { phrase } from '@/translations';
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
      title={phrase('Transaction information')}
      fields={[
        { label: 'Date', value: date },
        { label: 'Type', value: type },
        { label: 'Transaction ID', value: String(transactionId) },
        { label: 'Balance', value: `${toFixed(balance)} ${assetSymbol}` },
      ]}
    />
  );
};
