import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { Icons } from '@/components/icons/icons';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK, SIZES, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { humanizeCode } from '@/utils/humanize_code';
import { Avatar } from './avatar';

/** Scroll position at which the header has faded out. */
const FADED_OUT_AT = scaleHeight(80);
/** Scroll position at which the header moves off the screen. */
const HIDDEN_AT = scaleHeight(100);
/**
 * Scroll position at which the header would reach its smallest size. The header fades out long before that, so it
 * shrinks only slightly.
 */
const SMALLER = scaleHeight(500);

/**
 * Shows the signed-in user's name, email address and status. The header fades out while the settings scroll over it.
 * Once it is invisible, it moves off the screen, so that it doesn't receive touches.
 */
export const ProfileHeader = observer(({ offset }: { offset: SharedValue<number> }) => {
  const { userData, userInfo, accountName } = useStores().userStore;
  const name =
    userInfo?.UserName || accountName || [userData?.firstName, userData?.lastName].filter(Boolean).join(' ');

  const move = useAnimatedStyle(() => {
    const y = offset.get();
    return {
      opacity: interpolate(y, [0, FADED_OUT_AT], [1, 0], Extrapolation.CLAMP),
      transform: [
        { translateX: y > HIDDEN_AT ? SIZES.WIDTH : 0 },
        { translateY: y },
        { scale: interpolate(y, [0, SMALLER], [1, 0.9], Extrapolation.CLAMP) },
      ],
    };
  });

  return (
    <Animated.View style={[styles.header, move]}>
      <View style={styles.texts}>
        <BaseText accessibilityRole="header" numberOfLines={1} style={styles.name}>
          {name}
        </BaseText>
        <BaseText numberOfLines={1} style={styles.email}>
          {String(userInfo?.Email ?? '')}
        </BaseText>
        <View style={styles.badge}>
          <Icons type="materialCommunity" name="check" size={14} color={INK.rise} />
          <BaseText style={styles.status}>{humanizeCode(userData?.verificationTicket?.status)}</BaseText>
        </View>
      </View>
      <Avatar />
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(16),
    height: SIZES.TOP_INSET + scaleHeight(110),
    paddingTop: SIZES.TOP_INSET,
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: scaleHeight(4) },
  name: TEXT.heading,
  email: { ...TEXT.detail, color: INK.quiet },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(4),
    paddingHorizontal: scaleWidth(8),
    paddingVertical: scaleHeight(3),
    borderRadius: scaleHeight(8),
    backgroundColor: COLORS.KEPPEL_01,
  },
  status: { ...TEXT.caption, color: INK.rise },
});
