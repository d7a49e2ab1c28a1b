import { observer } from 'mobx-react-lite';
import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { AnnouncedText } from '@/components/text/announced_text';
import { INK, INK_ON_DARK, TEXT } from '@/config/theme';
import { useAppState } from '@/listeners/use_app_state';
import { useHasLasted } from '@/listeners/use_has_lasted';
import { useNetwork } from '@/listeners/use_network';
import { useStores } from '@/stores/context';

/** Delay in ms before the notice appears. Most lost connections are restored within this time. */
const DELAY_MS = 3000;

type Props = PropsWithChildren<{ isDark?: boolean; style?: StyleProp<TextStyle> }>;

/** Shows a short notice instead of its children while the connection is lost and prices don't update. */
export const ConnectionNotice = observer(function ConnectionNotice({ isDark, style, children }: Props) {
  const { isSocketSessionConnected } = useStores().authStore;
  // Check the phone's network as well. After the phone has lost its network, the session still counts as connected for
  // up to 30 seconds.
  const { isConnected } = useNetwork();
  const isDisconnected = useAppState() === 'active' && !(isConnected && isSocketSessionConnected);
  return useHasLasted(isDisconnected, DELAY_MS) ? (
    <AnnouncedText
      numberOfLines={1}
      textKey="common:no_connection"
      style={[styles.text, isDark && styles.onDark, style]}
    />
  ) : (
    children
  );
});

const styles = StyleSheet.create({
  text: { ...TEXT.caption, color: INK.quiet },
  onDark: { color: INK_ON_DARK.quiet },
});
