/*
 * Draws a column of items in the order of `ROWS`, skipping those whose action is missing. The
 * parent decides when the menu is mounted; each item asks it to close and then runs its own
 * action. The position in `ROWS` sets both the place on the screen and the delay of the fades.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import type { IconName, IconSet } from '@/components/icons/icon_sets';
import { Icons } from '@/components/icons/icons';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK, SIZES, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n, type TextKey } from '@/translations';

/** Actions of the menu. An action without a function is not shown. */
export type AssetActions = {
  /**
   * Each action here needs an entry in `ROWS`. The compiler doesn't report a missing one, and
   * `AssetBar` would then show a menu button for an action that has no item.
   */
  sell?: () => void;
  buy?: () => void;
  stake?: () => void;
  recurring?: () => void;
};

type Props = AssetActions & { symbol: string; fullName: string; close: () => void };

/**
 * `title` is translated with the asset's symbol and `description` with its full name. Without an
 * `iconType`, the choice of icon set is left to `Icons`.
 */
type Row = { icon: IconName; iconType?: IconSet; title: TextKey; description: TextKey };

/** Menu items from top to bottom. The lowest one appears first and disappears last. */
const ROWS: (readonly [keyof AssetActions, Row])[] = [
  ['sell', { icon: 'wallet_sell', title: 'wallet:sell_coin_short', description: 'wallet:sell_coin' }],
  ['buy', { icon: 'wallet_buy', title: 'wallet:buy_coin_short', description: 'wallet:buy_coin' }],
  ['stake', { icon: 'wallet_staking', title: 'wallet:stake_coin_short', description: 'wallet:stake_coin' }],
  [
    'recurring',
    {
      icon: 'stopwatch',
      iconType: 'entypo',
      title: 'tab_navigator:recurring',
      description: 'tab_navigator:recurring_description',
    },
  ],
];
/**
 * Delay in ms between neighbouring rows. With four rows, the lowest (index 3) fades in at once and
 * the top one after 3 * 33 = 99 ms; on closing, the top one starts at once and the lowest after 99
 * ms. Hidden rows still count, so the top row waits 99 ms even if the two middle ones are missing.
 */
const STEP = 33;

export const AssetMenu = ({ symbol, fullName, close, ...actions }: Props) => (
  <View pointerEvents="box-none" style={styles.column}>
    {ROWS.map(([name, { icon, iconType, title, description }], index) => {
      const action = actions[name];
      if (!action) return null;
      const label = i18n.t(title, { value: symbol });
      return (
        <Animated.View
          key={name}
          entering={FadeIn.duration(100).delay((ROWS.length - 1 - index) * STEP)}
          exiting={FadeOut.duration(100).delay(index * STEP)}
        >
          <TouchableOpacity
            accessibilityLabel={label}
            accessibilityRole="button"
            activeOpacity={0.7}
            onPress={() => {
              // Closing comes first, so that the menu doesn't stay open over whatever the action
              // shows.
              close();
              action();
            }}
            style={styles.row}
          >
            <Icons type={iconType} name={icon} size={24} color={COLORS.CADET_BLUE} />
            <View style={styles.texts}>
              <BaseText style={styles.title}>{label}</BaseText>
              <BaseText style={styles.description}>{i18n.t(description, { value: fullName })}</BaseText>
            </View>
          </TouchableOpacity>
        </Animated.View>
      );
    })}
  </View>
);

/**
 * The column has only a `bottom`, so it grows upwards as items are added. Its offset uses
 * `scaleHeight(110)` where `BAR` uses `scaleHeight(100)`, which keeps the lowest item above the
 * bar.
 */
const styles = StyleSheet.create({
  column: {
    position: 'absolute',
    bottom: scaleHeight(110) + SIZES.NAVIGATION_BAR,
    width: '100%',
    alignItems: 'center',
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(20),
    width: SIZES.WIDTH - scaleWidth(20),
    minHeight: scaleHeight(72),
    marginVertical: scaleHeight(3),
    paddingHorizontal: scaleWidth(20),
    borderRadius: scaleHeight(12),
    backgroundColor: COLORS.WHITE,
    shadowColor: COLORS.BLACK,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.12,
    shadowRadius: 8,
    elevation: 3,
  },
  texts: { flex: 1, gap: scaleHeight(3) },
  title: TEXT.row,
  description: { color: INK.quiet },
});
