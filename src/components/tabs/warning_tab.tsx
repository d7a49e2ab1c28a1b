/*
 * Shows a card with a picture, a warning and, unless disabled, a round arrow button. The button is
 * positioned absolutely and takes no space in the row, so the title has to reserve room for it
 * with a margin. The component keeps no state and leaves the press to its parent.
 */
import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { COLORS, INK, SIZES } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { type AnyText, i18n } from '@/translations';
import { BaseButton } from '../buttons/base_button';
import { Icons } from '../icons/icons';
import { BaseText } from '../text/base_text';

type Props = {
  title: AnyText;
  /**
   * Doesn't decide whether the button appears; only `disabled` does.
   */
  onPress?: () => void;
  /** True to hide the warning's button, because the user can't resolve the warning. */
  disabled?: boolean;
};

/** Warning with a button that opens the screen where the user can resolve it. */
export const WarningTab = memo(function WarningTab({ title, onPress, disabled }: Props) {
  return (
    <View style={styles.card}>
      <Image source={images.ic_privacy} resizeMode="contain" style={styles.shield} />
      <BaseText textKey={title} style={[styles.title, !disabled && styles.besideButton]} />
      {disabled ? null : (
        <BaseButton
          gradient
          accessibilityLabel={i18n.t('common:continue')}
          onPress={onPress}
          style={[styles.disc, styles.button]}
          gradientStyle={styles.disc}
        >
          <Icons type="ant" name="arrowright" size={22} color={COLORS.HAITI} />
        </BaseButton>
      )}
    </View>
  );
});

/**
 * The sizes depend on each other. The picture and the vertical padding make the card at least 36 +
 * 2 × 16 = 68 high before scaling, enough for the disc of 58. The title's margin is the disc's
 * width plus 6. With the card's padding of 14 and the button's offset of 10, that leaves 14 + 6 -
 * 10 = 10 between title and disc. A change to the disc's size must therefore be repeated in
 * `besideButton`.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    width: SIZES.WIDTH - scaleWidth(20),
    paddingHorizontal: scaleWidth(14),
    paddingVertical: scaleHeight(16),
    borderRadius: scaleHeight(12),
    backgroundColor: COLORS.WHITE,
    // The shadow makes the warning's white card visible on a white page.
    shadowColor: COLORS.BLACK,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.18,
    shadowRadius: 8,
    elevation: 4,
  },
  shield: { width: scaleHeight(36), height: scaleHeight(36), marginRight: scaleWidth(13) },
  title: { flexShrink: 1, color: INK.quiet, fontSize: scaleFont(15), lineHeight: scaleFont(20) },
  besideButton: { marginRight: scaleHeight(58) + scaleWidth(6) },
  disc: { width: scaleHeight(58), height: scaleHeight(58), borderRadius: scaleHeight(29) },
  button: { position: 'absolute', right: scaleWidth(10) },
});
