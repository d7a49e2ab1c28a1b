/*
 * Chooses between a spinner and an error with a retry button, purely from its props. A press calls
 * `reload`, and the view changes only when the parent passes new values.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { INK, INK_ON_DARK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { AnyText } from '@/translations';
import { BaseButton } from '../buttons/base_button';
import { Spinner } from '../spinner/spinner';
import { AnnouncedText } from '../text/announced_text';

type Props = {
  /** Of `useReading`, as the others are. */
  problem?: AnyText;
  /**
   * Takes precedence over `problem`, so an error left from the last attempt gives way to the
   * spinner during a retry. With neither set, the spinner shows too.
   */
  isLoading: boolean;
  reload: () => unknown;
  /**
   * Changes the text colours only; the dark background has to come from the parent.
   */
  isDark?: boolean;
  /**
   * Applied after the notice's own style, so it can override the padding or the centring.
   */
  style?: StyleProp<ViewStyle>;
};

/** Stands where something that is read will be: a spinner, or why there is nothing yet, and another try. */
export const LoadingNotice = ({ problem, isLoading, reload, isDark, style }: Props) => (
  <View style={[styles.notice, style]}>
    {isLoading || !problem ? (
      <Spinner />
    ) : (
      <>
        <AnnouncedText textKey={problem} style={[styles.text, isDark && styles.darkText]} />
        <BaseButton
          text="common:try_again"
          onPress={reload}
          style={styles.button}
          textStyle={[styles.label, isDark && styles.darkLabel]}
        />
      </>
    )}
  </View>
);

const styles = StyleSheet.create({
  notice: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleHeight(8),
    padding: scaleWidth(20),
  },
  text: { ...TEXT.body, textAlign: 'center', color: INK.quiet },
  button: { width: 'auto', height: 44, paddingHorizontal: scaleWidth(20) },
  label: { ...TEXT.label, color: INK.link },
  darkText: { color: INK_ON_DARK.quiet },
  darkLabel: { color: INK_ON_DARK.link },
});
