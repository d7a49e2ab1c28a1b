/*
 * Builds the page for one staked product, starting from the wallet in the route's parameters. The
 * outer component looks up the product, and the inner one reads the balance, price and permissions
 * and passes them to the header, the staking panel and the asset bar. The panel can open the modal
 * about a full pool, whose button then asks for a notification about an open pool. The modal's
 * visibility is the one piece of state held here; the rest is read from stores or hooks.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { mayStake } from '@/actions/gates/staking_standing';
import { notifyOpenPool } from '@/actions/staking/notify_open_pool';
import { IconButton } from '@/components/buttons/icon_button';
import { PoolIsFoolModal } from '@/components/modals/pool_full';
import { FixedTextSize } from '@/components/text/text_size';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { COLORS, SIZES } from '@/config/theme';
import type { ProductConfig } from '@/config/web_config';
import type { RouteParams } from '@/navigation/routes/route_params';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { getSpendable } from '@/services/trading/positions';
import { AssetBar } from '@/shared/money/asset_bar/asset_bar';
import { useMovingFunds } from '@/shared/money/asset_bar/use_moving_funds';
import { useStores } from '@/stores/context';
import { AppScope } from '@/stores/scopes';
import { i18n, phrase } from '@/translations';
import { StakingPanel } from '../staking_panel/staking_panel';
import { StakingBalanceHeader } from './staking_balance_header';
import { useTradeActions } from './use_trade_actions';

/** Page with the user's stakes in a product. */
export function WalletStaking() {
  const { productId } = useRoute<RouteProp<RouteParams, 'WalletStaking'>>().params.wallet;
  const product = OmsService.getProduct(productId);
  // If the product isn't found, an empty page with a back button lets the user leave. The split
  // into two components also means that the hooks in `StakedAsset` can count on a defined product.
  return product ? <StakedAsset product={product} /> : <BaseWrapper backButton />;
}

/**
 * Being an observer, this component renders again when the observable positions or permissions
 * that it reads change. `useTradeActions` relies on that too, since it reads stores without
 * observing them itself.
 */
const StakedAsset = observer(({ product }: { product: ProductConfig }) => {
  const appStore = useStores();
  const { userStore } = appStore;
  const navigation = useAppNavigation();
  const { productId, symbol, fullName } = product;
  // The header and the asset bar's actions get this same value, so both work from one balance.
  const balance = getSpendable(userStore.accountPositions, productId);
  const price = appStore.getPriceInCad(productId);
  // `choosers` is taken out because it is rendered as a sibling of the asset bar. What remains are
  // props for the bar, and those from `trading` are spread after them, so `trading` wins if both
  // have a prop of the same name.
  const { choosers, ...moving } = useMovingFunds(product, { balance, price });
  const trading = useTradeActions(productId, symbol);
  // `StakingPanel` gets a callback that ignores its argument and sets this to true, so the panel
  // can open the modal but can't close it. Closing is left to the modal's own two callbacks.
  const [isPoolFullShown, setPoolFullShown] = useState(false);

  return (
    <BaseWrapper
      withoutScroll
      backButton
      title={phrase(i18n.t('staking:common.asset_title', { symbol }))}
      style={styles.page}
    >
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <FixedTextSize value>
          <StakingBalanceHeader product={product} balance={balance} />
        </FixedTextSize>
        <StakingPanel
          productId={productId}
          isStakingIn={mayStake(userStore)}
          isStakingOut={userStore.validateScope(AppScope.StakingStakeOut)}
          setIsPoolModalVisible={() => setPoolFullShown(true)}
        />
      </ScrollView>
      <View style={styles.history}>
        <IconButton
          label="staking:rewards_history.title"
          type="entypo"
          name="back-in-time"
          onPress={() => navigation.navigate(SCREENS_CONFIG.STAKING.REWARD_HISTORY, { productId })}
        />
      </View>
      <AssetBar symbol={symbol} fullName={fullName} {...moving} {...trading} />
      {choosers}
      <PoolIsFoolModal
        isVisible={isPoolFullShown}
        symbol={symbol}
        close={() => setPoolFullShown(false)}
        onPress={() => {
          setPoolFullShown(false);
          // The modal is already closing when the request starts, and nothing here waits for the
          // result. `void` marks the promise as deliberately not awaited.
          void notifyOpenPool(appStore, productId);
        }}
      />
    </BaseWrapper>
  );
});

/**
 * The history button is positioned absolutely at the height of the header, so it takes no room in
 * the page's column and stays in place while the content scrolls.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: COLORS.CATSKILL_WHITE },
  content: { gap: scaleHeight(16), paddingTop: scaleHeight(8), paddingBottom: scaleHeight(150) },
  history: {
    position: 'absolute',
    top: SIZES.HEADER_TOP,
    right: scaleWidth(20),
  },
});
