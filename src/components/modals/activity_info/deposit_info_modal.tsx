import { orDash } from '@/utils/or_dash';
import { ActivityInfo, type InfoSheet } from './activity_info';

type Props = InfoSheet & {
  date: string;
  /** Status in words, as shown to the user. */
  status: string;
  /** Transaction id on the blockchain. Empty if there is none. */
  txId: string;
  ticketId?: number;
};

export const DepositInfoModal = ({ date, status, txId, ticketId, ...sheet }: Props) => (
  <ActivityInfo
    {...sheet}
    title="wallet:activity.deposit"
    fields={[
      { label: 'wallet:activity.date', value: date },
      { label: 'wallet:activity.status', value: status },
      { label: 'wallet:activity.tx_id', value: txId, isCode: true },
      { label: 'wallet:activity.ticket_id', value: orDash(ticketId) },
    ]}
  />
);
