/*
 * Shows a deposit ticket as a row of activity whose details open in a `DepositInfoModal`. The
 * engine's status is first replaced by a plainer one if it is an internal step, and the row and
 * the details then share the result. The row writes it in capitals, while the details get it as it
 * is.
 */
import { memo } from 'react';
import { COLORS } from '@/config/theme';
import { amountDigits } from '@/utils/amount_digits';
import { TransactionManager } from '@/utils/transaction_manager';
import type { TicketStatus } from '@/utils/transaction_vocabulary';
import { DepositInfoModal } from '../../modals/activity_info/deposit_info_modal';
import { formatNumber } from '../../text/number_text_format';
import { ActivityRow } from '../activity_row/activity_row';
import { Labelled } from '../activity_row/labelled';
import { MoneyMark } from '../activity_row/money_mark';
import { timeText } from '../base_row/time_text';

type Props = {
  ticketId: number;
  quantity: number;
  /** The asset's, written after the amount. */
  name: string;
  productDecimals: number;
  /** As the engine writes it. */
  status: TicketStatus;
  date: string | number;
  /** On the blockchain; empty when there is none. */
  txId: string;
  isLast?: boolean;
};

/** Steps that mean nothing to a person; the engine's other names stay. */
const INNER_STEPS: TicketStatus[] = [
  'AmlRegistered',
  'AmlAddressVerificationProcessing',
  'AmlAcceptedOverride',
  'AvsPending',
];

/** A deposit ticket. */
export const DepositItem = memo(function DepositItem(props: Props) {
  const { ticketId, quantity, name, productDecimals, txId, isLast } = props;
  // Asks `TransactionManager` only about the listed steps. If it has no text for one, the engine's
  // name is used, so the status doesn't become empty. "Failed" isn't in the list and goes through
  // unchanged.
  const status =
    (INNER_STEPS.includes(props.status) && TransactionManager.getStatus(props.status)) || props.status;
  const date = timeText(props.date);
  // The number of digits depends on both the asset and its decimals. The result holds no symbol,
  // which is why the title adds `name`.
  const amount = formatNumber(quantity, amountDigits(name, productDecimals));
  return (
    <ActivityRow
      icon={<MoneyMark color={COLORS.TRADEWIND} turn={-45} />}
      title={`${amount} ${name}`}
      subtitle={status.toUpperCase()}
      value={<Labelled label="wallet:activity.ticket_id" value={String(ticketId)} />}
      note={date}
      isLast={isLast}
      details={(sheet) => (
        <DepositInfoModal {...sheet} date={date} status={status} ticketId={ticketId} txId={txId} />
      )}
    />
  );
});
