import { observer } from 'mobx-react-lite';
import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useStores } from '@/stores/context';

/** Dims its children while the app is disconnected from the engine, because the prices that they show are outdated. */
export const LivePrices = observer(function LivePrices({
  style,
  children,
}: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) {
  const { isSocketSessionConnected } = useStores().authStore;
  return <View style={[style, !isSocketSessionConnected && styles.stale]}>{children}</View>;
});

const styles = StyleSheet.create({ stale: { opacity: 0.4 } });
