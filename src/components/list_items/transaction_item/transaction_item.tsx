/*
 * Shows a ledger entry as an activity row with a sheet of details. The direction of the entry
 * picks the icon and the sign, and entryLabel merges the reference and transaction types into one
 * label. The date and the label are prepared once for both the row and the sheet. The balance
 * after the entry appears only in the sheet.
 */
import { memo } from 'react';
import { COLORS } from '@/config/theme';
import { i18n } from '@/translations';
import { amountText } from '@/utils/amount_text';
import { orDash } from '@/utils/or_dash';
import { TransactionInfoModal } from '../../modals/activity_info/transaction_info_modal';
import { ActivityRow } from '../activity_row/activity_row';
import { Labelled } from '../activity_row/labelled';
import { MoneyMark } from '../activity_row/money_mark';
import { timeText } from '../base_row/time_text';
import { entryLabel } from './entry_label';

type Props = {
  date: number;
  transactionType: string | number;
  referenceType: string | number;
  txId?: number;
  /** Symbol of the product. */
  name: string;
  productDecimals: number;
  /**
   * Amount without a direction. The sign in the title comes from balanceIncremented alone.
   */
  quantity: number;
  /** True for a credit, false for a debit. */
  balanceIncremented: boolean;
  /** Balance of the account after this entry. */
  balance?: number;
  isLast?: boolean;
};

/** Row of an entry in the account's ledger. */
export const TransactionItem = memo(function TransactionItem(props: Props) {
  const { transactionType, referenceType, txId, name, productDecimals, quantity } = props;
  const { balanceIncremented, balance, isLast } = props;
  const date = timeText(props.date);
  // May be empty, for example for a staking reward with the transaction type "Other". The sheet
  // therefore gets the label through orDash.
  const type = entryLabel(referenceType, transactionType);
  // The caller passes the symbol and decimals directly, so no product is looked up here. A credit
  // of 1250.5 BTC gets the title "+ 1,250.5 BTC".
  const amount = amountText(quantity, { symbol: name, decimalPlaces: productDecimals });
  return (
    <ActivityRow
      icon={
        balanceIncremented ? (
          <MoneyMark color={COLORS.TRADEWIND} turn={45} />
        ) : (
          <MoneyMark color={COLORS.PICTON_BLUE} turn={-135} />
        )
      }
      title={`${balanceIncremented ? '+' : '-'} ${amount}`}
      subtitle={`${i18n.t('wallet:activity.type')}:${type.toUpperCase()}`}
      value={<Labelled label="wallet:activity.tx_id" value={orDash(txId)} />}
      note={date}
      isLast={isLast}
      details={(sheet) => (
        <TransactionInfoModal
          {...sheet}
          assetSymbol={name}
          balance={balance}
          date={date}
          transactionId={txId}
          type={orDash(type)}
        />
      )}
    />
  );
});
