import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { INK, TEXT } from '@/config/theme';
import type { RouteParams } from '@/navigation/routes/route_params';
import { OmsService } from '@/services/oms_service';
import { i18n, phrase } from '@/translations';
import { amountText } from '@/utils/amount_text';
import { ResultPage } from './result_page';

/** Confirms that a stake was cancelled, or that the redemption of an amount has started. */
export function RedeemSuccess() {
  const { params } = useRoute<RouteProp<RouteParams, 'RedeemSuccess'>>();
  const { productId, amount, days = 0, isCancellation } = params;
  if (isCancellation)
    return (
      <ResultPage
        title="staking:redeem_confirmation.cancel_title"
        headline="staking:staking_redeemed.cancel_text"
        button="staking:common.back_to_wallet"
      >
        <BaseText textKey="staking:staking_redeemed.cancel_desc" style={styles.text} />
      </ResultPage>
    );

  const product = OmsService.getProduct(productId);
  const value = amountText(amount, product, { isBare: true });
  return (
    <ResultPage
      headline={phrase(
        i18n.t('staking:staking_redeemed.success_title', { value, symbol: product?.symbol ?? '' }),
      )}
      button="staking:common.back_to_wallet"
    >
      <BaseText style={styles.text}>
        {days > 0
          ? i18n.t('staking:staking_redeemed.success_text', { days })
          : i18n.t('staking:staking_redeemed.success_text_cancel')}
      </BaseText>
    </ResultPage>
  );
}

const styles = StyleSheet.create({ text: { ...TEXT.body, textAlign: 'center', color: INK.quiet } });
