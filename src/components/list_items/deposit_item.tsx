/*
 * Shows a deposit as a row of activity whose details open in a `DepositInfoModal`. The date and
 * the status are worked out once per render and passed to both, so the row and the details can't
 * disagree.
 */
import { memo } from 'react';
import { COLORS } from '@/config/theme';
import { amountText } from '@/utils/amount_text';
import { orDash } from '@/utils/or_dash';
import { splitWords } from '@/utils/split_words';
import { DepositInfoModal } from '../modals/activity_info/deposit_info_modal';
import { ActivityRow } from './activity_row/activity_row';
import { Labelled } from './activity_row/labelled';
import { MoneyMark } from './activity_row/money_mark';
import { timeText } from './base_row/time_text';

type Props = {
  /**
   * The row passes it through `orDash`, while the details receive it unchanged, even if it is
   * undefined.
   */
  ticketId?: number;
  quantity: number;
  /** Symbol of the asset, shown after the amount. */
  name: string;
  productDecimals: number;
  /** Name of the status in the engine, such as "FullyProcessed". */
  status: string;
  date: number;
  /** Transaction id on the blockchain. Empty if there is none. */
  txId: string;
  isLast?: boolean;
};

export const DepositItem = memo(function DepositItem(props: Props) {
  const { ticketId, quantity, name, productDecimals, txId, isLast } = props;
  // Keeps the mixed case, such as "Aml Failed" for "AmlFailed", because the details show it that
  // way. Only the row's subtitle turns it into capitals.
  const status = orDash(props.status, splitWords);
  const date = timeText(props.date);
  const amount = amountText(quantity, { symbol: name, decimalPlaces: productDecimals });
  return (
    <ActivityRow
      icon={<MoneyMark color={COLORS.TRADEWIND} turn={-45} />}
      title={amount}
      subtitle={status.toUpperCase()}
      value={<Labelled label="wallet:activity.ticket_id" value={orDash(ticketId)} />}
      note={date}
      isLast={isLast}
      details={(sheet) => (
        <DepositInfoModal {...sheet} date={date} status={status} ticketId={ticketId} txId={txId} />
      )}
    />
  );
});
