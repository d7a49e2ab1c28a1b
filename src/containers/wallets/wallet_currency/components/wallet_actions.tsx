/*
 * Connects the buttons at the bottom of a wallet page to navigation, money transfers and staking.
 * The product type decides between a bar for national currencies and one for other products, and
 * the user's scopes and trading status decide which actions are enabled. Deposits and withdrawals
 * go through `useMovingFunds`, trades and recurring purchases navigate directly, and staking first
 * checks whether the pool is closed. The bar's visibility follows the sheet's position without a
 * render.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { getTradingProblem } from '@/actions/gates/trading_problem';
import { notifyOpenPool } from '@/actions/staking/notify_open_pool';
import type { Decimal } from '@/api/records/staking';
import { PoolIsFoolModal } from '@/components/modals/pool_full';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { type InstrumentConfig, type ProductConfig, ProductType } from '@/config/web_config';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { isRecurring } from '@/services/trading/recurring_instruments';
import { useMovingFunds } from '@/shared/money/asset_bar/use_moving_funds';
import { useStores } from '@/stores/context';
import { AppScope } from '@/stores/scopes';
import { getCoverage } from '../sheet_stops';
import { Footer } from './footer';
import { FooterFiat } from './footer_fiat';

const { ADVANCED_TRADING, SIMPLE_TRADING } = SCREENS_CONFIG.MARKETS;
const { RECURRING_PURCHASE } = SCREENS_CONFIG.WALLETS;

type Props = {
  product: ProductConfig;
  /** The product's main market. Undefined if the product can't be traded. */
  instrument?: InstrumentConfig;
  /** Available balance, which excludes amounts on hold. Undefined if unknown. */
  balance?: Decimal;
  price?: string;
  /**
   * Whether this user may stake the product, and the function that opens the staking page. `open`
   * doesn't check the pool; `stake` below does that first.
   */
  staking: { isAllowed: boolean; open: () => void };
  /** Position of the activity sheet's top edge. The action bar disappears while this sheet covers the header. */
  position: SharedValue<number>;
};

/** Action bar of a wallet page, with the dialogs that its buttons open. */
export const WalletActions = observer((props: Props) => {
  const { product, instrument, balance, price, staking, position } = props;
  const appStore = useStores();
  const { marketStore, stakingStore, userStore } = appStore;
  const navigation = useAppNavigation();
  const { deposit, withdraw, choosers } = useMovingFunds(product, { balance, price });
  const [isPoolFull, setPoolFull] = useState(false);
  // Called below without its store, so `validateScope` must not depend on `this`.
  const hasScope = userStore.validateScope;
  const { productId, symbol, fullName, iconMobile } = product;

  // The pool's state is read at the time of the press, so a pool that closed after the page opened
  // leads to the dialog instead of the staking page.
  const stake = () => {
    if (stakingStore.getStakingData(productId).isPoolClosed) setPoolFull(true);
    else staking.open();
  };
  // `getCoverage` is a worklet, so this can run on the UI thread while the sheet moves. The scale
  // drops to 0 as soon as coverage is above 0, so a bar out of sight can't be pressed.
  const animatedStyle = useAnimatedStyle(() => {
    const coverage = getCoverage(position.get());
    return { opacity: 1 - coverage, transform: [{ scale: coverage > 0 ? 0 : 1 }] };
  });

  // The choosers and the dialog stay outside the animated view, because its scale of 0 would hide
  // them too. With `box-none`, touches between the buttons reach the sheet behind the bar. For
  // simple trading, `activeFiat` comes after the spread so that the main market's currency wins,
  // for example USD for ATOM.
  return (
    <>
      <Animated.View pointerEvents="box-none" style={[styles.place, animatedStyle]}>
        {product.type === ProductType.NationalCurrency ? (
          <FooterFiat
            productId={productId}
            isDepositEnabled={hasScope(AppScope.Deposit)}
            isWithdrawEnabled={hasScope(AppScope.FiatWithdraw)}
            isConvertable={symbol === 'USD'}
          />
        ) : (
          <Footer
            symbol={symbol}
            fullName={fullName}
            iconMobile={iconMobile}
            instrumentId={instrument?.instrumentId}
            isTradingEnabled={!getTradingProblem(userStore)}
            isStakingAsset={staking.isAllowed}
            isRecurringAsset={
              hasScope(AppScope.RecurringPurchasesCreate) &&
              isRecurring(productId, marketStore.instrumentsRecurring)
            }
            isAdvancedTradingOn={marketStore.isAdvancedTradingOn}
            onDepositPress={deposit}
            onWithdrawPress={withdraw}
            stake={stake}
            recurring={() => navigation.navigate(RECURRING_PURCHASE, { productId })}
            showSimpleTrading={(params) =>
              navigation.navigate(SIMPLE_TRADING, { ...params, activeFiat: instrument?.product2Symbol })
            }
            showAdvancedTrading={(params) => navigation.navigate(ADVANCED_TRADING, params)}
          />
        )}
      </Animated.View>
      {choosers}
      <PoolIsFoolModal
        isVisible={isPoolFull}
        symbol={symbol}
        close={() => setPoolFull(false)}
        onPress={() => {
          // The dialog closes at once, without waiting for the request that subscribes the user.
          setPoolFull(false);
          void notifyOpenPool(appStore, productId);
        }}
      />
    </>
  );
});

const styles = StyleSheet.create({ place: { position: 'absolute', bottom: 0, width: '100%' } });
