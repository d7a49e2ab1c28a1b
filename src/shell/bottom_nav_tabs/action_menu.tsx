/*
 * Shows the action menu as a layer over the app: a backdrop, a shadow with a close button, and a
 * column of cards. Two values of `menu` control it. `isOpen` decides whether the layer is visible,
 * while the shared value `isUp` drives the animations of the content. `Content` sets `isUp` only
 * after it has rendered, and the cards and the background then move from `HIDDEN_OFFSET` to their
 * places.
 */
import { useEffect } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { images } from '@/assets/images';
import { BLUE_BADGE, GradientIcon } from '@/components/gradient_icon/gradient_icon';
import { FadingBackground } from '@/components/overlays/fading_background';
import { Layer } from '@/components/overlays/layer';
import { COLORS, SIZES } from '@/config/theme';
import { scaleFont, scaleHeight } from '@/platform/scale';
import { i18n } from '@/translations';
import { ActionCard, CARD_PITCH } from './action_card';
import { BAR_BOTTOM, CENTRE_SIZE, HIDDEN_OFFSET, LIFT } from './bar_geometry';
import type { Menu } from './use_menu';
import type { MenuCard } from './use_menu_cards';

type Props = { menu: Menu; cards: readonly MenuCard[] };

/**
 * Number of cards in the menu of a user with all permissions. The menu has a light background only if it contains all
 * these cards.
 */
const FULL_SET = 5;

/** Menu of cards that rise over the whole app. A press outside of the cards closes it. */
export const ActionMenu = (props: Props) => (
  <Layer
    isVisible={props.menu.isOpen}
    hide={props.menu.close}
    name="spoken:menu"
    hasClose
    backdrop={COLORS.TRANSPARENT}
    canSwipe={false}
    fades
    enterMs={1} // The menu itself appears at once, because its cards have their own animations.
    exitMs={300}
    place={styles.place}
  >
    <Content {...props} />
  </Layer>
);

/**
 * A separate component, so that its effect belongs to the content of the layer and not to
 * `ActionMenu`, which is rendered even while the menu is closed.
 */
function Content({ menu, cards }: Props) {
  const { isUp, close } = menu;
  // Raises the menu as soon as it has been rendered.
  useEffect(() => isUp.set(true));

  // The light background rises more slowly than it falls: 500 ms up, and the default 300 ms down
  // to match `exitMs`.
  const backdrop = useAnimatedStyle(() => ({
    transform: [{ translateY: isUp.get() ? withTiming(0, { duration: 500 }) : withTiming(HIDDEN_OFFSET) }],
  }));
  // Fades the shadow and the close button together. Fading out takes 200 ms, so it ends before the
  // layer's exit of 300 ms.
  const shade = useAnimatedStyle(() => ({
    opacity: isUp.get() ? withTiming(1, { duration: 400 }) : withTiming(0, { duration: 200 }),
  }));

  // The order of the children matters, because later ones lie on top and receive touches first.
  // The full-size `Pressable` closes the menu but is hidden from screen readers, which use the
  // labelled close button above it instead. The column covers the full width, so it needs
  // `box-none`: touches beside or between the cards then pass through to the `Pressable`.
  return (
    <View style={styles.window}>
      {cards.length === FULL_SET ? (
        <Animated.View style={[styles.backdrop, backdrop]}>
          <FadingBackground height={COLUMN_BOTTOM + FULL_SET * CARD_PITCH} />
        </Animated.View>
      ) : null}
      <Animated.View style={[StyleSheet.absoluteFill, shade]}>
        <Image source={images.centerModalShadow} resizeMode="stretch" style={styles.shadow} />
        <Pressable
          aria-hidden
          accessible={false}
          tabIndex={-1}
          onPress={close}
          style={StyleSheet.absoluteFill}
        />
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={i18n.t('common:close')}
          onPress={close}
          style={styles.foot}
        >
          <GradientIcon
            {...BLUE_BADGE}
            iconName="close"
            iconSize={scaleFont(18)}
            style={styles.ring}
            iconStyle={styles.disc}
          />
        </Pressable>
      </Animated.View>
      <View pointerEvents="box-none" style={styles.column}>
        {cards.map((card, index) => (
          <ActionCard key={card.title} card={card} index={index} menu={menu} />
        ))}
      </View>
    </View>
  );
}

const RING = scaleHeight(76);
/**
 * Distance from the bottom of the window to the lowest card. The light background adds five card
 * pitches to it, so that it reaches the top of the full column. Change the position of the column
 * here and not in its style, or the two will no longer match.
 */
const COLUMN_BOTTOM = scaleHeight(110) + LIFT;

/**
 * `window` has a fixed size because its children are placed from its bottom edge. The shadow lies
 * partly below that edge: before scaling, 239 of its 355 units are outside, which leaves 116
 * visible, plus `LIFT`.
 */
const styles = StyleSheet.create({
  place: { justifyContent: 'flex-end' },
  window: { width: SIZES.WIDTH, height: SIZES.HEIGHT },
  backdrop: { position: 'absolute', bottom: 0, width: SIZES.WIDTH },
  shadow: {
    position: 'absolute',
    bottom: scaleHeight(-239) + LIFT,
    width: SIZES.WIDTH,
    height: scaleHeight(355),
  },
  foot: { position: 'absolute', bottom: BAR_BOTTOM - scaleHeight(10), alignSelf: 'center' },
  ring: {
    width: RING,
    height: RING,
    marginVertical: 0,
    borderRadius: RING / 2,
  },
  disc: { width: CENTRE_SIZE, height: CENTRE_SIZE, borderRadius: CENTRE_SIZE / 2 },
  column: {
    position: 'absolute',
    bottom: COLUMN_BOTTOM,
    width: SIZES.WIDTH,
    alignItems: 'center',
  },
});
