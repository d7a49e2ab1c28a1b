/*
 * Renders the gallery's tab bars, progress bars, footers and two modals with sample data. One
 * index drives the top tabs, the period tabs and the bottom bar, so choosing a top or period tab
 * changes all of them together. A separate string names the open modal, and an empty string means
 * that both are closed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { UserProfile } from '@/api/records/user';
import { BaseButton } from '@/components/buttons/base_button';
import { ChoosingProviderModal } from '@/components/modals/choosing_provider_modal/choosing_provider_modal';
import { VerifyIdentityModal } from '@/components/modals/verify_identity_modal';
import { ProgressBar } from '@/components/progress_bar';
import { QOVA_CONFIG } from '@/config/qova_config';
import { COLORS } from '@/config/theme';
import type { DepositProviderConfig } from '@/config/web_config';
import { scaleHeight } from '@/platform/scale';
import { TabBar } from '@/shell/bottom_nav_tabs/tab_bar';
import { BaseTopTabs, PeriodChooseTabs, SlidingTabs, VerificationFooter, WarningTab } from '../library/tabs';

const doNothing = () => undefined;
/**
 * Both methods ignore their arguments, so a press that `TabBar` passes on here leaves the shared
 * index unchanged.
 */
const navigation = { navigate: doNothing, jumpTo: doNothing };
/**
 * Keep at least as many routes as `topTabs` has tabs: index 3 of the fourth tab must still find a
 * route here.
 */
const routes = ['Markets', 'Wallets', 'Staking', 'Settings'].map((name) => ({ name }));

/**
 * The cast lets a sample carry only some of the fields, so the compiler doesn't report a missing
 * one. `more` is spread last and can override the first two.
 */
const network = (accountProviderId: number, name: string, more?: object) =>
  ({ accountProviderId, network: name, ...more }) as DepositProviderConfig;
/**
 * Covers an ordinary fee, a tiny one and a suspended network. JavaScript converts 0.0000001 to the
 * string "1e-7", so the second entry shows whether fees are formatted properly.
 */
const NETWORKS = [
  network(1, 'Bitcoin', { fee: 0.0005 }),
  network(2, 'Lightning', { fee: 0.0000001 }),
  network(3, 'Liquid', { fee: 0.0001, suspended: true }),
];
const reviewed = {
  appropriatenessQuestionnaireStatus: 'COMPLETED',
  verificationTicket: { status: 'PROCESSING', potentiallyVulnerable: true },
} as UserProfile;

export function TabsSection() {
  const [index, setIndex] = useState(1);
  // Separate from `index`, because these tabs have only two titles and an index of 2 or 3 would
  // match neither.
  const [half, setHalf] = useState(0);
  // Holds 'verify', 'network' or an empty string. With one string instead of two flags, both
  // modals can't be visible at once.
  const [open, setOpen] = useState('');
  // Also serves as the confirm action of both modals, so confirming has no other effect here.
  const hide = () => setOpen('');
  const topTabs = {
    tabs: ['', 'wallets:crypto', 'wallets:fiat', 'wallet:transactions'] as const,
    activeTabIndex: index,
    setActiveTab: setIndex,
  };
  return (
    <View style={styles.section}>
      <BaseTopTabs {...topTabs} />
      <View style={styles.dark}>
        <BaseTopTabs {...topTabs} darkMode />
        <PeriodChooseTabs activeTabIndex={index} onPeriodChoose={setIndex} darkMode />
        <SlidingTabs
          titles={['common:send', 'common:save']}
          activeTabIndex={half}
          setActiveTabIndex={setHalf}
        />
        <SlidingTabs
          titles={['common:send', 'common:save']}
          activeTabIndex={1}
          setActiveTabIndex={doNothing}
          disabledIndex={0}
        />
      </View>
      <PeriodChooseTabs activeTabIndex={index} onPeriodChoose={setIndex} />
      <View style={styles.row}>
        <ProgressBar progress={1} white />
        <ProgressBar progress={2} val={3} white />
        <View style={styles.dark}>
          <ProgressBar progress={8} />
        </View>
      </View>
      <VerificationFooter userData={null} />
      <VerificationFooter userData={reviewed} />
      <WarningTab
        title="advanced_trading:footer.verification_description"
        onPress={() => setOpen('verify')}
      />
      <BaseButton
        gradient
        text="wallet:providers.network"
        onPress={() => setOpen('network')}
        style={styles.button}
      />
      <TabBar state={{ index, routes }} navigation={navigation} />
      <VerifyIdentityModal isVisible={open === 'verify'} hide={hide} onMainButtonPress={hide} />
      <ChoosingProviderModal
        isVisible={open === 'network'}
        hide={hide}
        onPress={hide}
        icon={QOVA_CONFIG.products[0]?.iconMobile ?? ''}
        assetName="Bitcoin"
        symbol="BTC"
        providers={NETWORKS}
        lastTrade={123456.78}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: {
    alignItems: 'center',
    gap: scaleHeight(16),
    backgroundColor: COLORS.CATSKILL_WHITE,
  },
  button: { width: '50%' },
  dark: { gap: scaleHeight(16), paddingVertical: scaleHeight(12), backgroundColor: COLORS.PORT },
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleHeight(16) },
});
