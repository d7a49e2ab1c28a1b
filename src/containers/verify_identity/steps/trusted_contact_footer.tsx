/*
 * Offers two ways on from the trusted contact step: a button that opens the screen for adding a
 * contact, and a smaller one that skips the step. `next` is handed to that screen as a route
 * param, while the skip button calls it directly.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { BaseText } from '@/components/text/base_text';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { COLORS, HIT_SLOP, INK_ON_DARK, TEXT } from '@/config/theme';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight, scaleWidth } from '@/platform/scale';

type Props = {
  /** True if the user must add a trusted contact. Hides the button for skipping this step. */
  isRequired: boolean;
  /**
   * The skip button passes this straight to `onPress`, so it's called with the press event. Don't
   * give it an optional first parameter, because that would receive the event.
   */
  next: () => void;
};

export function TrustedContactFooter({ isRequired, next }: Props) {
  const navigation = useAppNavigation();
  return (
    <>
      <BaseButton
        gradient
        text="verify_identity:trusted.add"
        onPress={() => navigation.navigate(SCREENS_CONFIG.SETTINGS.ADD_TRUSTED_CONTACT, { next })}
      />
      {isRequired ? null : (
        <TouchableOpacity
          accessibilityRole="button"
          hitSlop={HIT_SLOP.REGULAR}
          onPress={next}
          style={styles.skip}
        >
          <BaseText textKey="verify_identity:trusted.skip" style={styles.text} />
        </TouchableOpacity>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  skip: {
    alignSelf: 'center',
    paddingHorizontal: scaleWidth(16),
    paddingVertical: scaleHeight(8),
    borderRadius: scaleHeight(17),
    backgroundColor: COLORS.CORNFLOWER_BLUE_01,
  },
  text: { ...TEXT.label, color: INK_ON_DARK.link },
});
