/*
 * Draws the bar at the bottom of a national currency's wallet with two buttons. The first is for
 * deposits; the second converts if the currency is convertible and withdraws otherwise.
 * Unavailable actions stay visible but disabled: the props decide this for deposits and
 * withdrawals, a remote flag for converting. Both buttons come from Action, which uses one colour
 * for the icon and the label.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import type { IconName, IconSet } from '@/components/icons/icon_sets';
import { Icons } from '@/components/icons/icons';
import { BaseText } from '@/components/text/base_text';
import { FIREBASE_CONFIG } from '@/config/keys';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { COLORS, FONTS, INK, labelOn, TEXT } from '@/config/theme';
import { useRemoteFlag } from '@/listeners/use_remote_flag';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { aboveSystemBar } from '@/platform/safe_area';
import { isNotchDevice, scaleHeight, scaleWidth } from '@/platform/scale';
import { BarBackground } from '@/shared/money/asset_bar/bar_background';
import type { TextKey } from '@/translations';

const { DEPOSIT_ENTERING, WITHDRAW_ENTERING, CONVERT } = SCREENS_CONFIG.WALLETS;

type Props = {
  productId: number;
  isDepositEnabled: boolean;
  isWithdrawEnabled: boolean;
  /** True if the currency can be converted to CAD but not withdrawn. */
  isConvertable: boolean;
};

/** Action bar of a national currency's wallet. */
export const FooterFiat = memo(function FooterFiat(props: Props) {
  const { productId, isDepositEnabled, isWithdrawEnabled, isConvertable } = props;
  const navigation = useAppNavigation();
  // The flag is read even if no convert button is shown, because hooks must run in the same order
  // in each render.
  const isConvertingEnabled = useRemoteFlag(FIREBASE_CONFIG.IS_CONVERTING_ENABLED);
  // The same arrow icon serves both directions. Turned 135 degrees clockwise, an arrow to the
  // right points down and left for a deposit; turned by -45 degrees, it points up and right for a
  // withdrawal.
  return (
    <View style={styles.place}>
      <BarBackground isDark />
      <View style={styles.card}>
        <Action
          text="deposit:deposit"
          iconType="ant"
          icon="arrowright"
          rotation={135}
          colors={[COLORS.WILD_BLUE_YONDER_B, COLORS.KIMBERLY_B]}
          disabled={!isDepositEnabled}
          onPress={() => navigation.navigate(DEPOSIT_ENTERING, { productId })}
        />
        {isConvertable ? (
          <Action
            text="withdraw:convert"
            iconType="ionicons"
            icon="swap-horizontal-sharp"
            disabled={!isConvertingEnabled}
            onPress={() => navigation.navigate(CONVERT)}
          />
        ) : (
          <Action
            text="withdraw:withdraw"
            iconType="ant"
            icon="arrowright"
            rotation={-45}
            disabled={!isWithdrawEnabled}
            onPress={() => navigation.navigate(WITHDRAW_ENTERING)}
          />
        )}
      </View>
    </View>
  );
});

/**
 * `as const` makes this a pair instead of an array of strings, which the type of `colors`
 * requires.
 */
const BLUE = [COLORS.CORNFLOWER_BLUE, COLORS.HAVELOCK_BLUE] as const;

type ActionProps = {
  text: TextKey;
  iconType: IconSet;
  icon: IconName;
  /** Clockwise rotation of the button's icon, in degrees. */
  rotation?: number;
  colors?: readonly [string, string];
  disabled: boolean;
  onPress: () => void;
};

const Action = ({ text, iconType, icon, rotation = 0, colors = BLUE, disabled, onPress }: ActionProps) => {
  // The colour of an enabled button's label depends on the first gradient colour alone, so a new
  // pair of colours must also suit the label at its second colour.
  const color = disabled ? INK.quiet : labelOn(colors[0]);
  return (
    <BaseButton
      gradient
      gradientColors={colors}
      disabled={disabled}
      onPress={onPress}
      style={styles.button}
      gradientStyle={styles.fill}
    >
      <View style={styles.disc}>
        <Icons
          type={iconType}
          name={icon}
          size={14}
          color={color}
          style={{ transform: [{ rotate: `${rotation}deg` }] }}
        />
      </View>
      <BaseText textKey={text} style={[styles.label, { color }]} />
    </BaseButton>
  );
};

/**
 * The bar is positioned absolutely and takes no room in the page's layout. `button` and `fill`
 * have the same height, so that the gradient fills the button, and `flex: 1` splits the row
 * evenly. The disc uses `scaleHeight` for its width too, which keeps it round: its radius of 12 is
 * half of 24.
 */
const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    paddingHorizontal: scaleWidth(10),
    paddingBottom: aboveSystemBar(scaleHeight(isNotchDevice ? 28 : 14)),
  },
  card: {
    flexDirection: 'row',
    gap: 10,
    padding: 10,
    borderRadius: scaleHeight(16),
    backgroundColor: COLORS.WHITE,
  },
  button: { flex: 1, width: undefined, height: scaleHeight(54) },
  fill: { flexDirection: 'row', gap: scaleWidth(10), height: scaleHeight(54) },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(24),
    height: scaleHeight(24),
    borderRadius: scaleHeight(12),
    backgroundColor: COLORS.WHITE_01,
  },
  label: { ...TEXT.row, fontFamily: FONTS.SEMI },
});
