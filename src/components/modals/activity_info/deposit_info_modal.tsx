import { phrase } from '@/translations';
import { ActivityInfo, type InfoSheet } from './activity_info';

type Props = InfoSheet & {
  date: string;
  /** As the engine writes it. */
  status: string;
  /** On the blockchain; empty when there is none. */
  txId: string;
  ticketId: number;
};

export const DepositInfoModal = ({ date, status, txId, ticketId, ...sheet }: Props) => (
  <ActivityInfo
    {...sheet}
    title={phrase('Deposit information')}
    fields={[
      { label: 'Date', value: date },
      { label: 'Status', value: status },
      { label: 'TxID', value: txId, isCode: true },
      { label: 'Ticket ID', value: String(ticketId) },
    ]}
  />
);
