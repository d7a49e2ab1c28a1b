/*
 * Shows a picture, two lines of text and a reload button in the middle of a gradient.
 * `ErrorBoundary` renders it without properties, so the button then calls `restart` and there is
 * no back button. The frame renders the children without a scroll view, which lets the page style
 * centre them directly.
 */
import { Image, StyleSheet } from 'react-native';
import { images } from '@/assets/images';
import { COLORS, HIT_SLOP, INK, TEXT } from '@/config/theme';
import { restart } from '@/platform/restart';
import { scaleHeight } from '@/platform/scale';
import { BaseButton } from '../buttons/base_button';
import { BaseText } from '../text/base_text';
import { BaseWrapper } from './base_wrapper';

type Props = {
  /**
   * Runs instead of the app restart. The button calls it without arguments, so it never receives
   * the press event.
   */
  reload?: () => void;
  /**
   * This page passes no handler for the back button, so the button does what the frame does by
   * default.
   */
  backButton?: boolean;
};

/**
 * Error page with a button that restarts the app. It uses neither a store nor the navigator, because they may have
 * failed.
 */
export function CrashPage({ reload = restart, backButton }: Props) {
  return (
    <BaseWrapper
      backButton={backButton}
      bounces={false}
      gradientColors={[COLORS.WHITE, COLORS.CATSKILL_WHITE]}
      style={styles.page}
      withoutScroll
    >
      <Image source={images.reload} style={styles.picture} />
      <BaseText textKey="default_errors:app_crash" style={styles.title} />
      <BaseText textKey="default_errors:reload" style={styles.hint} />
      <BaseButton
        hitSlop={HIT_SLOP.SMALL}
        onPress={() => reload()}
        style={styles.button}
        text="common:reload"
        textStyle={styles.label}
      />
    </BaseWrapper>
  );
}

/**
 * The larger bottom padding overrides `padding` on that side and lifts the centred content by half
 * the difference: (70 - 20) / 2 = 25, before scaling.
 */
const styles = StyleSheet.create({
  page: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: scaleHeight(20),
    paddingBottom: scaleHeight(70),
  },
  picture: { alignSelf: 'center', marginBottom: scaleHeight(30) },
  title: {
    ...TEXT.title,
    marginVertical: scaleHeight(5),
  },
  hint: { marginTop: scaleHeight(5), marginBottom: scaleHeight(10), color: INK.quiet },
  button: {
    width: scaleHeight(177),
    height: scaleHeight(39),
    borderRadius: scaleHeight(14),
    borderWidth: 1,
    borderColor: COLORS.CADET_BLUE_01,
    backgroundColor: COLORS.PICTON_BLUE,
  },
  label: { paddingTop: 4 },
});
