/*
 * Draws one card of the action menu and moves it in and out of view. The card doesn't decide when
 * to move: it follows the shared value `isUp` of the menu, which `ActionMenu` raises after
 * rendering. A press closes the menu and then runs the card's own action.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import Animated, { useAnimatedStyle, withSpring, withTiming } from 'react-native-reanimated';
import { Icons } from '@/components/icons/icons';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK, SIZES, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';
import { HIDDEN_OFFSET } from './bar_geometry';
import type { Menu } from './use_menu';
import type { MenuCard } from './use_menu_cards';

type Props = { card: MenuCard; index: number; menu: Menu };

const HEIGHT = scaleHeight(80);
/**
 * Applied above and below each card. Margins don't collapse in React Native, so neighbouring cards
 * are two margins apart, which is why `CARD_PITCH` counts it twice.
 */
const MARGIN = scaleHeight(3);
/** Height of a menu card including its margins. */
export const CARD_PITCH = HEIGHT + 2 * MARGIN;

export function ActionCard({ card, index, menu }: Props) {
  const { iconType, iconName, title, description, onPress } = card;
  const { isUp, close } = menu;
  // Upper cards have less mass in the spring animation. Therefore, they arrive before the lower cards.
  const mass = 0.6 + index / 10;
  // Reading `isUp` inside the worklet makes the animation start whenever the value changes,
  // without a new render. The mass grows from 0.6 for the first card to 1.0 for the fifth, which
  // staggers the rise. On the way down, all cards use the default timing of 300 ms, equal to the
  // `exitMs` of the menu's layer, so they have time to leave before it disappears.
  const place = useAnimatedStyle(() => ({
    transform: [
      {
        translateY: isUp.get()
          ? withSpring(0, { damping: 20, stiffness: 100, mass })
          : withTiming(HIDDEN_OFFSET),
      },
    ],
  }));
  // The menu is told to close before the action runs, so an action that opens something else
  // doesn't start with the menu still set to open.
  const press = () => {
    close();
    onPress();
  };
  return (
    <Animated.View style={place}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={i18n.t(title)}
        accessibilityHint={i18n.t(description)}
        activeOpacity={0.7}
        onPress={press}
        style={styles.card}
      >
        <Icons type={iconType} name={iconName} size={24} color={COLORS.CADET_BLUE} style={styles.icon} />
        <View style={styles.texts}>
          <BaseText textKey={title} style={styles.title} />
          <BaseText textKey={description} style={styles.description} />
        </View>
      </TouchableOpacity>
    </Animated.View>
  );
}

/**
 * `card` must take its height and vertical margin from the constants above. `ActionMenu` uses
 * `CARD_PITCH` to size its background, which would no longer fit the cards if these values
 * differed.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    width: SIZES.WIDTH - scaleWidth(20),
    height: HEIGHT,
    marginVertical: MARGIN,
    borderRadius: scaleHeight(12),
    backgroundColor: COLORS.WHITE,
    shadowColor: COLORS.BLACK,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.06,
    shadowRadius: 6,
    elevation: 2,
  },
  icon: { marginHorizontal: scaleWidth(20) },
  texts: { flex: 1, gap: scaleHeight(3) },
  title: TEXT.row,
  description: { color: INK.quiet },
});
