import { OmsService } from '@/services/oms_service';
import { decimalOrZero } from '@/utils/decimal';
import { ActivityInfo, type InfoSheet } from './activity_info';

type Props = InfoSheet & {
  date: string;
  type: string;
  /** As the row shows it. */
  price: string;
  amount: number;
  fee: number;
  feeProductId: number;
};

export const TradeInfoModal = ({ date, type, price, amount, fee, feeProductId, ...sheet }: Props) => (
  <ActivityInfo
    {...sheet}
    title="wallet:activity.trade"
    fields={[
      { label: 'wallet:activity.type', value: type },
      { label: 'wallet:activity.price', value: price },
      { label: 'wallet:activity.amount', value: decimalOrZero(amount).toFormat() },
      {
        label: 'wallet:activity.fee',
        value: `${decimalOrZero(fee).toFormat()} ${OmsService.getProduct(feeProductId)?.symbol ?? ''}`,
      },
      { label: 'wallet:activity.date', value: date },
    ]}
  />
);
