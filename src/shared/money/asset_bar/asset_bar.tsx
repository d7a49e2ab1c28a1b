/*
 * Draws the bar at the bottom of an asset's page and switches it between a closed and an open
 * state. `isOpen` drives the whole layout: when it is true, the bar grows to the height of the
 * screen, the side buttons disappear, and shadows, a pressable area and the `AssetMenu` appear.
 * The menu button toggles the state, while the area outside, the menu's items and `useDialog`
 * share `close`. The optional actions pass through to `AssetMenu`, which runs them.
 */
import { useRef, useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut, ZoomIn } from 'react-native-reanimated';
import { images } from '@/assets/images';
import { BaseButton } from '@/components/buttons/base_button';
import { Icons } from '@/components/icons/icons';
import { useDialog } from '@/components/overlays/use_dialog';
import { BaseText } from '@/components/text/base_text';
import { COLORS, SIZES, TEXT } from '@/config/theme';
import { aboveSystemBar } from '@/platform/safe_area';
import { isNotchDevice, scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n, type TextKey } from '@/translations';
import { type AssetActions, AssetMenu } from './asset_menu';
import { BAR, BarBackground } from './bar_background';

/**
 * Props that `AssetBar` doesn't destructure by name end up in `actions`. A new prop that is not an
 * action must therefore be named there, or `hasMenu` would count it.
 */
type Props = AssetActions & {
  symbol: string;
  fullName: string;
  deposit: () => void;
  withdraw: () => void;
  /** True on dark pages. */
  isDark?: boolean;
};

/**
 * Bar with the actions for a crypto-asset. It has a deposit button on the left, a withdraw button on the right, and a
 * menu with all other actions in the middle.
 */
export function AssetBar({ symbol, fullName, deposit, withdraw, isDark = false, ...actions }: Props) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  // The view behind this ref also sets `collapsable={false}`, as Android may otherwise leave out a
  // view that only does layout, and the ref would have no native view.
  const bar = useRef<View>(null);
  useDialog(bar, isOpen, close);
  // Checks the values, not the keys: `buy={undefined}` still leaves a `buy` key in `actions`, and
  // counting it would show a button for an empty menu.
  const hasMenu = Object.values(actions).some(Boolean);
  const shadow = (
    <Image
      source={images.shadowWallet}
      resizeMode="stretch"
      style={[styles.shadow, isDark && styles.darkShadow]}
    />
  );

  // The outer view stays, with its fixed width, while the menu is open, so that the menu button
  // keeps its place in the middle. Only the button inside is removed. It is mounted again on
  // closing, which replays the zoom.
  const side = (icon: 'call-received' | 'call-made', text: TextKey, onPress: () => void) => (
    <View style={styles.side}>
      {isOpen ? null : (
        <Animated.View entering={ZoomIn.duration(100)}>
          <BaseButton accessibilityLabel={i18n.t(text)} onPress={onPress} style={styles.button}>
            <View style={[styles.disc, isDark && styles.darkDisc]}>
              <Icons
                type="materialCommunity"
                name={icon}
                size={22}
                color={isDark ? COLORS.WHITE : COLORS.RHINO}
              />
            </View>
            <BaseText textKey={text} style={[styles.caption, isDark && styles.darkCaption]} />
          </BaseButton>
        </Animated.View>
      )}
    </View>
  );

  // The order of the children matters, as later ones lie on top. The `outside` area covers the
  // space in which the menu appears, so it must come before `AssetMenu`, or it would take the
  // presses meant for the items. With `box-none`, the containers themselves take no touches, so
  // the page stays usable around the buttons while the menu is closed.
  return (
    <View
      ref={bar}
      collapsable={false}
      role={isOpen ? 'dialog' : undefined}
      aria-modal={isOpen}
      accessibilityViewIsModal={isOpen}
      accessibilityLabel={isOpen ? i18n.t('spoken:menu') : undefined}
      pointerEvents="box-none"
      style={[styles.place, isOpen && styles.open]}
    >
      <BarBackground isDark={isDark} />
      {isOpen ? (
        <>
          <View pointerEvents="none" style={styles.lowered}>
            {shadow}
          </View>
          <Animated.View
            entering={FadeIn.duration(300)}
            exiting={FadeOut.duration(100)}
            pointerEvents="none"
            style={styles.raised}
          >
            {shadow}
          </Animated.View>
          <Pressable aria-hidden accessible={false} tabIndex={-1} onPress={close} style={styles.outside} />
          <AssetMenu symbol={symbol} fullName={fullName} close={close} {...actions} />
        </>
      ) : null}
      <View pointerEvents="box-none" style={styles.bar}>
        {side('call-received', 'wallet:deposit', deposit)}
        {hasMenu ? (
          <View>
            {isOpen ? <Animated.View entering={FadeIn.duration(2000)} style={styles.halo} /> : null}
            <BaseButton
              gradient
              accessibilityLabel={i18n.t(isOpen ? 'common:close' : 'spoken:menu')}
              onPress={() => setOpen(!isOpen)}
              style={styles.menu}
              gradientStyle={styles.menu}
            >
              <Icons name={isOpen ? 'close' : 'logo'} size={isOpen ? 18 : 28} color={COLORS.HAITI} />
            </BaseButton>
          </View>
        ) : null}
        {side('call-made', 'wallet:withdraw', withdraw)}
      </View>
    </View>
  );
}

const MENU = scaleHeight(56);
/**
 * Not scaled, unlike `MENU`. The halo is centred by an offset of half the difference: if `MENU` is
 * 56, then (56 - 84) / 2 = -14, so it extends 14 beyond the button on each side.
 */
const HALO = 84;
const SHADOW = 273;
/**
 * Part of the shadow's height that stays visible in its lowered position. The offset is 185 - 273
 * = -88, so the lowest 88 lie below the bar's bottom edge.
 */
const SHADOW_IN_SIGHT = 185;

/**
 * `open` must come after `place` in the style array, because its height replaces `BAR`.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: 0, width: '100%', height: BAR },
  // Makes the asset bar as tall as the screen while its menu is open. On Android, touches outside of the menu would
  // otherwise scroll the page.
  open: { height: SIZES.HEIGHT },
  lowered: { position: 'absolute', bottom: SHADOW_IN_SIGHT - SHADOW },
  raised: { position: 'absolute', bottom: BAR * 1.7 },
  shadow: { width: SIZES.WIDTH, height: SHADOW },
  darkShadow: { tintColor: COLORS.PORT_GORE },
  outside: { position: 'absolute', bottom: BAR, width: '100%', height: SIZES.HEIGHT },
  bar: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    paddingHorizontal: scaleWidth(24),
    paddingBottom: aboveSystemBar(scaleHeight(isNotchDevice ? 28 : 14)),
  },
  side: { width: scaleWidth(96), alignItems: 'center' },
  button: { width: scaleWidth(96), height: scaleHeight(66), gap: scaleHeight(4) },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(44),
    height: scaleHeight(44),
    borderRadius: scaleHeight(22),
    backgroundColor: COLORS.WHITE,
  },
  darkDisc: { backgroundColor: COLORS.RHINO },
  caption: TEXT.label,
  darkCaption: { color: COLORS.WHITE },
  menu: { width: MENU, height: MENU, borderRadius: MENU / 2 },
  halo: {
    position: 'absolute',
    top: (MENU - HALO) / 2,
    left: (MENU - HALO) / 2,
    width: HALO,
    height: HALO,
    borderRadius: HALO / 2,
    backgroundColor: COLORS.PICTON_BLUE_TRANSPARENT,
  },
});
