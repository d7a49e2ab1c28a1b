import { type RouteProp, useRoute } from '@react-navigation/native';
import { Image, StyleSheet, View } from 'react-native';
import { requestStaking } from '@/actions/staking/request_staking';
import { unstake } from '@/actions/staking/unstake';
import { BaseButton } from '@/components/buttons/base_button';
import { AmountText } from '@/components/text/amount_text';
import { BaseText } from '@/components/text/base_text';
import { CardPage } from '@/components/wrappers/card_page';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { INK, TEXT } from '@/config/theme';
import type { RouteParams } from '@/navigation/routes/route_params';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { amountText } from '@/utils/amount_text';
import { keepOnOneLine } from '@/utils/keep_on_one_line';
import { Tile, tileValueStyle } from './tile';

/** Asks the user to confirm that a stake should be cancelled, or that an amount should be redeemed from it. */
export function RedeemConfirmation() {
  const appStore = useStores();
  const navigation = useAppNavigation();
  const { params } = useRoute<RouteProp<RouteParams, 'RedeemConfirmation'>>();
  const { productId, amount, delay, policyType } = params;
  const isCancellation = !policyType;
  const title = isCancellation ? 'staking:redeem_confirmation.cancel_title' : 'staking:common.redeem_funds';
  const product = OmsService.getProduct(productId);
  if (!product) return <CardPage title={title} />;
  const { symbol, iconMobile } = product;

  const confirm = async () => {
    const outcome = await requestStaking(appStore, productId, () =>
      unstake(RestApiService.stakingApi, params),
    );
    if (outcome === 'refused') return;
    navigation.popToTop(); // Prevents the user from returning to the submitted form.
    if (outcome === 'done')
      navigation.navigate(SCREENS_CONFIG.STAKING.REDEEM_SUCCESS, {
        productId,
        amount,
        days: delay,
        isCancellation,
      });
  };

  const question = isCancellation
    ? [
        i18n.t('staking:redeem_confirmation.main_text_cancel_prefix'),
        amountText(amount, product, { isBare: true }),
        i18n.t('staking:redeem_confirmation.main_text_cancel_suffix', { symbol }),
      ]
    : [
        i18n.t('staking:redeem_confirmation.main_text_redeem'),
        keepOnOneLine(amountText(amount, product)),
        '?',
      ];
  return (
    <CardPage
      title={title}
      footer={<BaseButton gradient text="common:confirm" onPress={confirm} />}
      contentContainerStyle={styles.content}
    >
      <Image source={{ uri: iconMobile }} style={styles.picture} />
      <BaseText style={styles.question}>{question.join('')}</BaseText>
      <BaseText
        textKey={
          isCancellation
            ? 'staking:redeem_confirmation.desc_cancel'
            : 'staking:redeem_confirmation.desc_redeem'
        }
        style={styles.description}
      />
      {delay ? (
        <View style={styles.boxes}>
          <Tile label="staking:redeem_confirmation.delay">
            <BaseText style={tileValueStyle}>{i18n.t('staking:plan.days', { days: delay })}</BaseText>
          </Tile>
          <Tile label="staking:redeem_confirmation.amount">
            <AmountText of={product} style={tileValueStyle}>
              {amount}
            </AmountText>
          </Tile>
        </View>
      ) : null}
    </CardPage>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: scaleHeight(16), paddingVertical: scaleHeight(16) },
  picture: { width: scaleHeight(120), height: scaleHeight(120) },
  question: { ...TEXT.heading, textAlign: 'center' },
  description: { ...TEXT.body, textAlign: 'center', color: INK.quiet },
  boxes: { flexDirection: 'row', flexWrap: 'wrap', gap: scaleWidth(12), alignSelf: 'stretch' },
});
