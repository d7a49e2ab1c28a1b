/*
 * Builds the page of one wallet and holds the state that its parts share. `useWallet` and
 * `useStaking` supply the data, which flows down to the headers, charts, activity sheet and action
 * bar. Gestures take another path: the parts share values for the sheet's position, the chart
 * readouts and the opacity, and these change without rendering the page. The wallet mode lives in
 * the app store, so it outlasts the page, while the selected chart range belongs to this page
 * alone.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue, useDerivedValue, useSharedValue } from 'react-native-reanimated';
import { toggleFavoriteProduct } from '@/actions/account/favorites';
import { BackButton } from '@/components/buttons/back_button';
import { shownRange } from '@/components/charts/focus_simple_chart/focus_rules';
import { fixedText } from '@/components/charts/range_chart/readout_text';
import { LoadingNotice } from '@/components/loading_notice';
import { AfterOpening } from '@/components/wrappers/after_opening';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { COLORS, SIZES } from '@/config/theme';
import { type ProductConfig, ProductType } from '@/config/web_config';
import type { RouteParams } from '@/navigation/routes/route_params';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { getDecimalsFromIncrement } from '@/services/trading/decimals';
import { useStores } from '@/stores/context';
import { type TimeRange, WalletMode } from '@/stores/utils_store';
import { i18n } from '@/translations';
import { BalanceHeader, PriceHeader } from './components';
import { ActivitySheet } from './components/activity_sheet';
import { Charts } from './components/charts';
import { SmallHeader } from './components/small_header';
import { TopRow } from './components/top_row';
import { WalletActions } from './components/wallet_actions';
import { SHEET_STOPS } from './sheet_stops';
import { useStaking } from './use_staking';
import { useWallet } from './use_wallet';
import { getWalletValue } from './wallet_figures';

const { SET_ALERT } = SCREENS_CONFIG.SETTINGS;

/** Page for the wallet of one product. */
export const WalletCurrency = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'WalletCurrency'>>();
  const product = OmsService.getProduct(params.wallet.productId);
  // The key mounts a new `Wallet` when the product changes, so the chart range, sheet position and
  // readouts of one product never carry over to another. For an unknown product, the user can only
  // go back.
  return product ? (
    <Wallet key={product.productId} product={product} sheetOpensHigher={params.stakingDefault ?? false} />
  ) : (
    <BackButton />
  );
};

/**
 * Returns the text for the large number in the header: the readout of a chart, or a dash if the current value is
 * unknown and no finger touches the chart.
 */
function useReadout(readout: SharedValue<string>, isKnown: boolean, opacity: SharedValue<number>) {
  // Translated here because the function below runs as a worklet, where `i18n` can't be called.
  const placeholder = i18n.t('common:none');
  // An opacity below 1 means that a finger is on the chart. A past price can then be shown even if
  // the current one is unknown; at opacity 1 the dash returns.
  return useDerivedValue(() => (isKnown || opacity.get() < 1 ? readout.get() : placeholder));
}

/**
 * `sheetOpensHigher` comes from the route's `stakingDefault`. It starts the sheet at the second
 * stop, over the chart, instead of below it.
 */
type Props = { product: ProductConfig; sheetOpensHigher: boolean };

const Wallet = observer(({ product, sheetOpensHigher }: Props) => {
  const appStore = useStores();
  const { userStore, utilsStore } = appStore;
  const navigation = useAppNavigation();
  const { wallet, problem, isLoading, refresh, instrument, price } = useWallet(product);
  const staking = useStaking(product);
  // Undefined until the user picks a range. The choice is kept apart from the range shown, which
  // `shownRange` derives from it and the charts available.
  const [selectedRange, setPriceRange] = useState<TimeRange>();
  const priceRange = shownRange(wallet?.priceCharts ?? [], selectedRange);

  const isFiat = product.type === ProductType.NationalCurrency;
  // National currencies have no price to show, so they use the balance view. The stored mode stays
  // untouched and applies again in the next wallet that has a price.
  const mode = isFiat ? WalletMode.Balance : utilsStore.walletMode;
  // A product without a main market uses an increment of 0.01.
  const priceIncrement = instrument?.priceIncrement ?? 0.01;
  const priceDecimals = getDecimalsFromIncrement(priceIncrement);

  // Gestures move the activity sheet and change the charts' readouts. Shared values avoid re-rendering the page.
  const position = useSharedValue<number>(SHEET_STOPS[sheetOpensHigher ? 1 : 0]);
  // Must rest at 1, because `useReadout` takes a lower value as a sign that the chart is being
  // touched.
  const opacity = useSharedValue(1);
  // Each chart mode has its own readout, so the price and the wallet's value can't overwrite each
  // other.
  const priceReadout = useSharedValue('');
  const valueReadout = useSharedValue('');
  const priceText = useReadout(priceReadout, price !== undefined, opacity);
  const value = getWalletValue(wallet, product);
  // The value isn't finite when it can't be worked out. The header then shows the dash unless a
  // finger is on the chart.
  const valueText = useReadout(valueReadout, value.isFinite(), opacity);

  // Later children are drawn on top: the sheet slides over the header and chart, and the action
  // bar lies over the sheet. The chart area checks `wallet` first, so while `useWallet` still
  // returns a wallet, a reload or an error doesn't replace the charts with a notice.
  // `BalanceHeader` learns whether staking is offered at all, but the sheet gets `open` only if
  // this user may stake.
  return (
    <View style={styles.page}>
      <TopRow
        mode={mode}
        setMode={utilsStore.setWalletMode}
        hasPrice={!isFiat}
        isFavorite={userStore.userData?.favoriteProducts.includes(product.productId) ?? false}
        toggleFavorite={() => toggleFavoriteProduct(appStore, product.productId)}
        openAlert={() =>
          navigation.navigate(SET_ALERT, {
            defaultAsset: instrument?.product1Symbol,
            defaultFiatAsset: instrument?.product2Symbol,
          })
        }
      >
        <AfterOpening>
          <SmallHeader
            product={product}
            mode={mode}
            price={price}
            priceDecimals={priceDecimals}
            wallet={wallet}
            position={position}
          />
        </AfterOpening>
      </TopRow>
      <View style={styles.header}>
        {mode === WalletMode.Price ? (
          <PriceHeader
            walletData={wallet}
            product={product}
            activePriceIndex={priceRange}
            priceFocus={priceText}
            idlePriceText={price ? fixedText(Number(price), priceDecimals) : i18n.t('common:none')}
            priceDecimals={priceDecimals}
            opacity={opacity}
          />
        ) : (
          <BalanceHeader
            walletData={wallet}
            product={product}
            isStakingAsset={staking.isOffered}
            lastTradePx={price}
            priceDecimals={priceDecimals}
            balanceShared={valueText}
            opacity={opacity}
          />
        )}
      </View>
      <View style={styles.chart}>
        {wallet ? (
          <Charts
            wallet={wallet}
            mode={mode}
            color={product.color}
            priceIncrement={priceIncrement}
            price={price}
            value={value.toFixed()}
            priceReadout={priceReadout}
            valueReadout={valueReadout}
            opacity={opacity}
            priceRange={priceRange}
            setPriceRange={setPriceRange}
          />
        ) : isLoading || problem ? (
          <LoadingNotice problem={problem} isLoading={isLoading} reload={refresh} />
        ) : null}
      </View>
      <ActivitySheet
        product={product}
        position={position}
        opensHigher={sheetOpensHigher}
        stake={staking.isAllowed ? staking.open : undefined}
        refresh={refresh}
      />
      <WalletActions
        product={product}
        instrument={instrument}
        balance={wallet?.available}
        price={price}
        staking={staking}
        position={position}
      />
    </View>
  );
});

/**
 * Header and chart are placed by the same stops as the sheet, so a changed stop moves them too.
 * The chart ends exactly where the sheet rests at its lowest: with stops at 400 and 180 and a
 * scaled gap of 10, it starts at 190 and is 210 high, which ends at 400.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLORS.WHITE, overflow: 'hidden' },
  header: { position: 'absolute', top: SHEET_STOPS[2] + scaleHeight(10), width: '100%' },
  chart: {
    position: 'absolute',
    top: SHEET_STOPS[1] + scaleHeight(10),
    width: SIZES.WIDTH,
    height: SHEET_STOPS[0] - SHEET_STOPS[1] - scaleHeight(10),
  },
});
