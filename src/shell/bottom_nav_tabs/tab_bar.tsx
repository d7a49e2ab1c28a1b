import { observer } from 'mobx-react-lite';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import Animated, { useAnimatedStyle, withSpring, withTiming } from 'react-native-reanimated';
import { BaseButton } from '@/components/buttons/base_button';
import type { IconName } from '@/components/icons/icon_sets';
import { Icons } from '@/components/icons/icons';
import { ChoosingProviderModal } from '@/components/modals/choosing_provider_modal/choosing_provider_modal';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { COLORS, SIZES } from '@/config/theme';
import type { RouteParams } from '@/navigation/routes/route_params';
import { scaleHeight } from '@/platform/scale';
import { i18n, type TextKey } from '@/translations';
import { ActionMenu } from './action_menu';
import {
  BAR_BOTTOM,
  BAR_SIDE,
  BAR_TOP,
  CENTRE_MARGIN,
  CENTRE_SIZE,
  getTransitionValueForPoint,
  LIFT,
} from './bar_geometry';
import type { TabBarProps } from './tab_bar_props';
import { useDepositFlow } from './use_deposit_flow';
import { useMenu } from './use_menu';
import { useMenuCards } from './use_menu_cards';

const { MARKETS, WALLETS, STAKING, SETTINGS } = SCREENS_CONFIG;

const TABS = [
  [MARKETS.MARKETS, 'chart_tab', 'markets:title'],
  [WALLETS.WALLETS, 'wallet', 'wallets:title'],
  [STAKING.STAKING, 'wallet_staking', 'staking:common.title'],
  [SETTINGS.SETTINGS, 'settings', 'spoken:settings'],
] as const satisfies [keyof RouteParams, IconName, TextKey][];

/** Tab bar with two tabs on each side of the menu button. */
export const TabBar = observer(({ state, navigation }: TabBarProps) => {
  const menu = useMenu();
  const deposit = useDepositFlow(navigation);
  const cards = useMenuCards(navigation, deposit.start);

  const x = getTransitionValueForPoint(state.index);
  const dot = useAnimatedStyle(() => ({ transform: [{ translateX: withSpring(x) }] }));
  const logo = useAnimatedStyle(() => {
    const isUp = menu.isUp.get();
    return { opacity: withTiming(isUp ? 0 : 1, { duration: isUp ? 400 : 200 }) };
  });

  const tab = (index: 0 | 1 | 2 | 3) => {
    const [route, glyph, title] = TABS[index];
    const isActive = index === state.index;
    return (
      <TouchableOpacity
        accessibilityLabel={i18n.t(title)}
        accessibilityRole="tab"
        aria-selected={isActive}
        activeOpacity={0.7}
        hitSlop={TOUCH_HEIGHT}
        onPress={() => isActive || navigation.navigate(route)}
        style={styles.tab}
      >
        <Icons name={glyph} size={23} color={isActive ? COLORS.PICTON_BLUE : COLORS.CADET_BLUE} />
      </TouchableOpacity>
    );
  };

  return (
    <View accessibilityRole="tablist" style={styles.bar}>
      {tab(0)}
      {tab(1)}
      <Animated.View style={[styles.centre, logo]}>
        <BaseButton
          gradient
          accessibilityLabel={i18n.t('spoken:menu')}
          onPress={menu.open}
          style={styles.disc}
          gradientStyle={styles.disc}
        >
          <Icons name="logo" size={28} color={COLORS.HAITI} />
        </BaseButton>
      </Animated.View>
      {tab(2)}
      {tab(3)}
      <Animated.View style={[styles.dot, dot]} />
      <ActionMenu menu={menu} cards={cards} />
      {deposit.product ? (
        <ChoosingProviderModal
          isVisible={deposit.isChooserVisible}
          hide={deposit.hideChooser}
          icon={deposit.product.iconMobile}
          assetName={deposit.product.fullName}
          symbol={deposit.product.symbol}
          providers={deposit.product.depositConfigs}
          onPress={deposit.chooseProvider}
        />
      ) : null}
    </View>
  );
});

const TOUCH_HEIGHT = { top: 5, bottom: 5 };
const DOT = scaleHeight(5);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    width: SIZES.WIDTH,
    paddingHorizontal: BAR_SIDE,
    paddingBottom: BAR_BOTTOM,
    backgroundColor: COLORS.WHITE,
    shadowColor: COLORS.BLACK,
    shadowOffset: { width: 0, height: -2 },
    shadowOpacity: 0.06,
    shadowRadius: 8,
    elevation: 12,
  },
  tab: {
    flex: 1,
    height: scaleHeight(50),
    marginTop: BAR_TOP,
    paddingTop: scaleHeight(7),
    alignItems: 'center',
  },
  centre: { marginTop: BAR_TOP, marginHorizontal: CENTRE_MARGIN },
  disc: { width: CENTRE_SIZE, height: CENTRE_SIZE, borderRadius: CENTRE_SIZE / 2 },
  dot: {
    position: 'absolute',
    bottom: scaleHeight(20) + LIFT,
    left: -DOT / 2,
    width: DOT,
    height: DOT,
    borderRadius: DOT / 2,
    backgroundColor: COLORS.PICTON_BLUE,
  },
});
