/*
 * Lays out one trade as rows of an `ActivityInfo`, formatting the amount and the fee here and
 * passing the other texts on as they are. No row is marked as a code, so all five stay visible and
 * none can be copied.
 */
import { OmsService } from '@/services/oms_service';
import { amountText } from '@/utils/amount_text';
import { ActivityInfo, type InfoSheet } from './activity_info';

type Props = InfoSheet & {
  date: string;
  type: string;
  /** Formatted price. */
  price: string;
  amount: number;
  fee?: number;
  feeProductId?: number;
};

export const TradeInfoModal = ({ date, type, price, amount, fee, feeProductId, ...sheet }: Props) => (
  <ActivityInfo
    {...sheet}
    title="wallet:activity.trade"
    fields={[
      { label: 'wallet:activity.type', value: type },
      { label: 'wallet:activity.price', value: price },
      { label: 'wallet:activity.amount', value: amountText(amount) },
      { label: 'wallet:activity.fee', value: amountText(fee, OmsService.getProduct(feeProductId)) },
      { label: 'wallet:activity.date', value: date },
    ]}
  />
);
