import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { CardPage } from '@/components/wrappers/card_page';
import { SCREENS_CONFIG } from '@/config/screens_config';
import type { RouteParams } from '@/navigation/routes/route_params';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { OmsService } from '@/services/oms_service';
import { AmountEntry } from '@/shared/money/amount_entry/amount_entry';
import { AmountFooter } from '@/shared/money/amount_entry/amount_footer';

/** Form for the amount to redeem from a stake. */
export function RedeemFunds() {
  const navigation = useAppNavigation();
  const { params } = useRoute<RouteProp<RouteParams, 'RedeemFunds'>>();
  const [amount, setAmount] = useState('');
  const product = OmsService.getProduct(params.productId);
  if (!product) return <CardPage title="redeem_funds_staking:title" close={navigation.popToTop} />;

  const entry = {
    amount,
    onChange: setAmount,
    limits: { decimals: product.decimalPlaces, available: params.amount },
  };
  const confirm = () =>
    navigation.navigate(SCREENS_CONFIG.STAKING.CHOOSE_REDEEM_POLICY, { ...params, amount });
  return (
    <CardPage
      title="redeem_funds_staking:title"
      close={navigation.popToTop}
      footer={<AmountFooter {...entry} confirm={confirm} />}
    >
      <AmountEntry {...entry} product={product} label="redeem_funds_staking:label" />
    </CardPage>
  );
}
