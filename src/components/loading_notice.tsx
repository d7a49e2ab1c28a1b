import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { INK, INK_ON_DARK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { AnyText } from '@/translations';
import { LinkButton } from './buttons/link_button';
import { Shield } from './overlays/shield';
import { Spinner } from './spinner';
import { AnnouncedText } from './text/announced_text';

type Props = {
  /** Error message. `useAccountData` returns it, together with `isLoading` and `reload`. */
  problem?: AnyText;
  isLoading: boolean;
  reload: () => unknown;
  isDark?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Placeholder for data that hasn't been loaded: a spinner, or an error message with a "Try again" button. */
export const LoadingNotice = ({ problem, isLoading, reload, isDark, style }: Props) => (
  <View style={[styles.notice, style]}>
    {isLoading || !problem ? (
      <Spinner />
    ) : (
      <>
        <AnnouncedText textKey={problem} style={[styles.text, isDark && styles.darkText]} />
        <LinkButton isDark={isDark} text="common:try_again" onPress={reload} style={styles.button} />
      </>
    )}
    {/* When the notice disappears, the data appears in its place. */}
    <Shield />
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
  button: { width: 'auto', paddingHorizontal: scaleWidth(20) },
  darkText: { color: INK_ON_DARK.quiet },
});
