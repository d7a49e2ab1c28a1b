import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { getRedemptionTerms } from '@/actions/staking/unstake';
import type { Decimal, StakingRedemptionPolicy } from '@/api/records/staking';
import { BaseButton } from '@/components/buttons/base_button';
import { Fact } from '@/components/list_items/base_row/fact';
import { LoadingNotice } from '@/components/loading_notice';
import { AmountText } from '@/components/text/amount_text';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK, TEXT } from '@/config/theme';
import { useAccountData } from '@/listeners/use_account_data';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { RestApiService } from '@/services/rest_api_service';
import { parseRedemptionTerms } from '@/services/staking/staking_records';
import { i18n } from '@/translations';
import type { BigNumber } from '@/utils/decimal';

type Props = {
  productId: number;
  subscriptionId: number;
  accountId: number;
  /** Amount to redeem. */
  amount: Decimal;
  policy: StakingRedemptionPolicy;
  onPress: (policy: StakingRedemptionPolicy, isPartial: boolean) => void;
};

async function fetchTerms(
  _activeAccountId: number,
  subscriptionId: number,
  policyType: StakingRedemptionPolicy['type'],
  accountId: number,
) {
  const { stakingApi } = RestApiService;
  const reply = await stakingApi.stakingGetRedemptionPolicyInfo(subscriptionId, policyType, accountId);
  return parseRedemptionTerms(reply?.data);
}

/**
 * Card for one way to redeem staked funds. Shows the waiting time, the penalty and the amount that the user receives.
 */
export const RedeemOption = observer(function RedeemOption(props: Props) {
  const { productId, subscriptionId, accountId, amount, policy, onPress } = props;
  const { data, ...loadState } = useAccountData(fetchTerms, subscriptionId, policy.type, accountId);
  if (!data) return <LoadingNotice {...loadState} style={styles.card} />;

  const { isNormal, days, collected, penalty, received, isPartial } = getRedemptionTerms(
    policy,
    data,
    amount,
  );
  const renderAmount = (value: BigNumber) => (
    <AmountText of={OmsService.getProduct(productId)} style={styles.value}>
      {value}
    </AmountText>
  );
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <BaseText
          accessibilityRole="header"
          textKey={`staking:choose_redeem_policy.${isNormal ? 'standard' : 'instant'}`}
          style={TEXT.title}
        />
        {isNormal ? (
          <View style={styles.badge}>
            <BaseText textKey="staking:redeem_option.recommended" style={styles.recommended} />
          </View>
        ) : null}
      </View>
      <BaseText style={TEXT.body}>
        {isNormal
          ? i18n.t('staking:choose_redeem_policy.standard_description', {
              day: days,
              percent: collected === '100' ? i18n.t('staking:choose_redeem_policy.all') : `${collected}%`,
            })
          : i18n.t('staking:choose_redeem_policy.instant_description')}
      </BaseText>
      <View style={styles.facts}>
        <Fact label="staking:redeem_option.delay">
          <BaseText style={styles.value}>
            {isNormal
              ? i18n.t('staking:plan.days', { days })
              : i18n.t('staking:choose_redeem_policy.instant')}
          </BaseText>
        </Fact>
        <Fact label="staking:redeem_option.penalty">{renderAmount(penalty)}</Fact>
      </View>
      <Fact label="staking:redeem_option.total_amount">{renderAmount(received)}</Fact>
      <BaseButton gradient text="common:confirm" onPress={() => onPress(policy, isPartial)} />
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    gap: scaleHeight(14),
    minHeight: scaleHeight(290),
    padding: scaleWidth(16),
    borderRadius: scaleHeight(16),
    backgroundColor: COLORS.CATSKILL_WHITE,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(10) },
  badge: {
    paddingHorizontal: scaleWidth(8),
    paddingVertical: scaleHeight(4),
    borderRadius: scaleHeight(8),
    backgroundColor: COLORS.KEPPEL_01,
  },
  recommended: { ...TEXT.caption, color: INK.rise },
  facts: { flexDirection: 'row', gap: scaleWidth(12) },
  value: TEXT.row,
});
