import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getStakingStep } from '@/actions/gates/staking_standing';
import { Totals } from '@/components/totals/totals';
import { KeyboardWrapper } from '@/components/wrappers/keyboard_wrapper';
import { COLORS, SIZES } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { StakingManager } from '@/services/staking/staking_manager';
import { useStores } from '@/stores/context';
import { decimalOrZero } from '@/utils/decimal';
import { QuestionnaireTab } from './questionnaire_tab';
import { StakingChart } from './staking_chart';
import { StakingWallets } from './staking_wallets';

/**
 * The staking tab. Shows the value of all stakes, a chart of this value, and a card for each product that can be
 * staked.
 */
export const Staking = observer(() => {
  const { stakingStore, userStore } = useStores();
  const { total, pending, averageAPY, earned, percentGained } = StakingManager.getStakingHeader(
    stakingStore.totals,
  );
  const gained = decimalOrZero(earned);
  const share = decimalOrZero(percentGained).times(100);
  const step = getStakingStep(userStore.userData);
  const [noticeHeight, setNoticeHeight] = useState(0);
  return (
    <KeyboardWrapper verticalOffset={0} style={styles.screen}>
      <View style={styles.figures}>
        <ScrollView
          contentContainerStyle={[styles.content, step && { paddingBottom: noticeHeight }]}
          showsVerticalScrollIndicator={false}
        >
          <Totals
            title="staking:common.title"
            total={total}
            gain={
              earned && percentGained
                ? { isLoss: gained.lt(0), percent: share, amount: gained.abs() }
                : undefined
            }
            rows={[
              { label: 'staking:body.total_pending', value: pending },
              { label: 'staking:body.avg_apy', value: averageAPY, isPercent: true },
              { label: 'staking:body.passive_earned', value: earned },
            ]}
          />
          <StakingChart />
        </ScrollView>
        <QuestionnaireTab step={step} onHeight={setNoticeHeight} />
      </View>
      <StakingWallets />
    </KeyboardWrapper>
  );
});

const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.WHITE },
  figures: { flex: 1 },
  content: { flexGrow: 1, paddingTop: SIZES.TOP_INSET + scaleHeight(14) },
});
