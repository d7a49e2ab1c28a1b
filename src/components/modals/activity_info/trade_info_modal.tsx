import { OmsService } from '@/services/oms_service';
import { toFixed } from '@/services/trading/decimals';
import { phrase } from '@/translations';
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
    title={phrase('Trade information')}
    fields={[
      { label: 'Type', value: type },
      { label: 'Price', value: toFixed(price) },
      { label: 'Amount', value: toFixed(amount) },
      { label: 'Fee', value: `${toFixed(fee)} ${OmsService.getProduct(feeProductId)?.symbol ?? ''}` },
      { label: 'Date', value: date },
    ]}
  />
);
