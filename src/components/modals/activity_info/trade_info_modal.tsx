import { OmsService } from '@/services/oms_service';
import { toFixed } from '@/services/trading/decimals';
import { ActivityInfo, type InfoSheet } from './activity_info';

type Props = InfoSheet & {
  date: string;
  type: string;
  price: number;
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
      { label: 'wallet:activity.price', value: toFixed(price) },
      { label: 'wallet:activity.amount', value: toFixed(amount) },
      {
        label: 'wallet:activity.fee',
        value: `${toFixed(fee)} ${OmsService.getProduct(feeProductId)?.symbol ?? ''}`,
      },
      { label: 'wallet:activity.date', value: date },
    ]}
  />
);
