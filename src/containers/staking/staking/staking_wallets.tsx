import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getStakingStep } from '@/actions/gates/staking_standing';
import { refreshStakes } from '@/actions/staking/load_stakes';
import { CardStrip } from '@/components/card_strip/card_strip';
import { NothingFound } from '@/components/card_strip/nothing_found';
import { matchesSearch } from '@/components/list_items/base_row/search_match';
import { LoadingNotice } from '@/components/loading_notice';
import { SearchBar } from '@/components/search_bar/search_bar';
import { BaseText } from '@/components/text/base_text';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { SIZES, TEXT } from '@/config/theme';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import type { StakingWalletEntry } from '@/services/staking/staking_manager';
import { useStores } from '@/stores/context';
import { AppScope } from '@/stores/scopes';
import { openStake } from '../open_stake';
import { CARD_HEIGHT, StakingWalletsItem } from '../staking_wallets_item/staking_wallets_item';

const { WALLET_STAKING, PLAN_SELECTION } = SCREENS_CONFIG.STAKING;

/** Searchable row of cards with the products that are staked or can be staked. */
export const StakingWallets = observer(() => {
  const appStore = useStores();
  const { stakingStore, userStore } = appStore;
  const navigation = useAppNavigation();
  const [search, setSearch] = useState('');
  const isBlocked = Boolean(getStakingStep(userStore.userData));
  const isStakingIn = userStore.validateScope(AppScope.StakingStakeIn);

  const shown = stakingStore.stakingWalletsData.list.filter(({ isHidden, productId }) => {
    const product = OmsService.getProduct(productId);
    return !isHidden && !!product && matchesSearch(search, [product.fullName]);
  });
  const stake = ({ productId, plans }: StakingWalletEntry) =>
    openStake(appStore, navigation, productId, () =>
      navigation.navigate(PLAN_SELECTION, { plans, productId }),
    );

  return (
    <CardStrip
      cards={shown}
      renderItem={({ item }) => (
        <StakingWalletsItem
          entry={item}
          isStakingBlocked={isBlocked}
          isStakingIn={isStakingIn}
          onPress={() => navigation.navigate(WALLET_STAKING, { wallet: item, stakingDefault: true })}
          onPressStake={() => stake(item)}
        />
      )}
      ListEmptyComponent={
        stakingStore.isStakingDataAvailable ? (
          <NothingFound height={CARD_HEIGHT} />
        ) : (
          <LoadingNotice
            problem={stakingStore.problem}
            isLoading={false}
            reload={() => refreshStakes(appStore)}
            style={styles.notice}
          />
        )
      }
    >
      <SearchBar search={search} setSearch={setSearch}>
        <BaseText textKey="staking:common.title" style={TEXT.title} />
      </SearchBar>
    </CardStrip>
  );
});

const styles = StyleSheet.create({ notice: { width: SIZES.WIDTH - scaleWidth(32), height: CARD_HEIGHT } });
