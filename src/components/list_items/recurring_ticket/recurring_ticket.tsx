/*
 * Fills the shared card with one purchase: its product, status, time and, for an accepted
 * purchase, the amount in CAD. A press hands the whole ticket back to the parent, which decides
 * what to open.
 */
import { memo } from 'react';
import { RecurringPurchaseTicketStatus } from '@/api/enums/recurring_purchases';
import type { RecurringTicketRecord } from '@/api/records/recurring_purchases';
import { DATE_FORMATS } from '@/config/date_formats';
import { OmsService } from '@/services/oms_service';
import { CAD } from '@/utils/amount_text';
import { AmountText } from '../../text/amount_text';
import { BaseText } from '../../text/base_text';
import { timeText } from '../base_row/time_text';
import { PurchaseStatus } from './purchase_status';
import { CardLine, lineText, RecurringCard } from './recurring_card';

type Props = { ticket: RecurringTicketRecord; onPress: (ticket: RecurringTicketRecord) => void };

/** Card of a single purchase that was made as part of a recurring purchase. */
export const RecurringTicket = memo(function RecurringTicket({ ticket, onPress }: Props) {
  const { instrumentId, status, amount, purchasedAt, updatedAt, createdAt } = ticket;
  // Takes the first product of the instrument. If there is none, undefined still goes to the card,
  // which then shows its "unlisted" text in place of a name.
  const [product] = OmsService.getInstrumentProducts(instrumentId);
  // Falls back from the purchase to the last update and then to the creation, so a ticket that was
  // never purchased still shows a time.
  const time = timeText(purchasedAt || updatedAt || createdAt, DATE_FORMATS.TIME_PICKER);
  return (
    <RecurringCard
      products={[product]}
      status={<PurchaseStatus status={status} />}
      onPress={() => onPress(ticket)}
    >
      <CardLine title="recurring_history:time">
        <BaseText style={lineText}>{time}</BaseText>
      </CardLine>
      {status === RecurringPurchaseTicketStatus.Accepted && amount !== undefined ? (
        <CardLine title="recurring_history:amount">
          <AmountText of={CAD} style={lineText}>
            {amount}
          </AmountText>
        </CardLine>
      ) : null}
    </RecurringCard>
  );
});
