import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet } from 'react-native';
import { Totals } from '@/components/totals/totals';
import { KeyboardWrapper } from '@/components/wrappers/keyboard_wrapper';
import { COLORS, SIZES } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { StakingManager } from '@/stores/staking/staking_manager';
import { decimalOrZero } from '@/utils/decimal';
import { StakingChart } from './staking_chart';
import { StakingWallets } from './staking_wallets';

/** All that is staked: its value above, each asset below. */
export const Staking = observer(() => {
  const { stakingStore } = useStores();
  const { isKnown, statistics } = stakingStore;
  const { total, pending, averageAPY, earned, percentGained } = StakingManager.getStakingHeader(
    isKnown ? statistics : undefined,
  );
  return (
    <KeyboardWrapper verticalOffset={0} style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <Totals
          title="staking:common.title"
          total={total}
          gain={isKnown ? { percent: decimalOrZero(percentGained).times(100), amount: earned } : undefined}
          rows={[
            { label: 'staking:body.total_pending', value: pending, prefix: '$' },
            { label: 'staking:body.avg_apy', value: averageAPY, suffix: '%' },
            { label: 'staking:body.passive_earned', value: earned, prefix: '$' },
          ]}
        />
        <StakingChart />
      </ScrollView>
      <StakingWallets />
    </KeyboardWrapper>
  );
});

const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.WHITE },
  content: { flexGrow: 1, paddingTop: SIZES.TOP_INSET + scaleHeight(14) },
});
