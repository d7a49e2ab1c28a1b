/*
 * Shows a withdrawal as an activity row whose sheet can offer to cancel it. The amount and the fee
 * share one unit, built from the symbol and decimals that the caller passes. The row does not
 * cancel anything itself: it passes the request code to the caller's function.
 */
import { memo } from 'react';
import { COLORS } from '@/config/theme';
import { amountText } from '@/utils/amount_text';
import { orDash } from '@/utils/or_dash';
import { WithdrawInfoModal } from '../modals/activity_info/withdraw_info_modal';
import { ActivityRow } from './activity_row/activity_row';
import { Labelled } from './activity_row/labelled';
import { MoneyMark } from './activity_row/money_mark';
import { timeText } from './base_row/time_text';

type Props = {
  date: number;
  /** Status in words, as shown to the user. */
  status: string;
  /** Address to which the withdrawal goes. Empty if there is none. */
  address: string;
  fee?: number;
  ticketId?: number;
  /** Symbol of the withdrawn asset, such as "BTC". */
  name: string;
  productDecimals: number;
  quantity?: number;
  isLast?: boolean;
  /** True if the user can still cancel the withdrawal. */
  possibilityRemove: boolean;
  /**
   * Identifies the withdrawal when it is cancelled. The ticket id is only handed to the sheet.
   */
  requestCode: string;
  removeWithdrawTicket: (requestCode: string) => void;
};

/**
 * Memoized, so it renders again only if a prop changes. A caller that creates a new
 * removeWithdrawTicket function at each render loses this benefit.
 */
export const WithdrawItem = memo(function WithdrawItem(props: Props) {
  const { address, fee, ticketId, name, productDecimals, quantity, isLast } = props;
  const { possibilityRemove, requestCode, removeWithdrawTicket } = props;
  const date = timeText(props.date);
  // The row shows this text in capitals, while the sheet gets it as it is.
  const status = orDash(props.status);
  // With the symbol NEAR and 8 decimals, 1234.5 becomes "1,234.5 NEAR" and a fee of 0.0000001
  // becomes "0.0000001 NEAR".
  const unit = { symbol: name, decimalPlaces: productDecimals };
  return (
    <ActivityRow
      icon={<MoneyMark color={COLORS.PICTON_BLUE} turn={135} />}
      title={amountText(quantity, unit)}
      subtitle={status.toUpperCase()}
      value={<Labelled label="wallet:activity.fees" value={amountText(fee, unit)} />}
      note={date}
      isLast={isLast}
      details={({ isVisible, hide }) => (
        <WithdrawInfoModal
          isVisible={isVisible}
          hide={hide}
          address={address}
          date={date}
          status={status}
          ticketId={ticketId}
          removeButton={possibilityRemove}
          removeAction={() => {
            // Starts closing the sheet before the caller is told. Nothing waits for a result, so
            // the caller has to handle a failed cancellation.
            hide();
            removeWithdrawTicket(requestCode);
          }}
        />
      )}
    />
  );
});
