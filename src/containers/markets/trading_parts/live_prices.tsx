import { observer } from 'mobx-react-lite';
import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useStores } from '@/stores/context';

/** Dims prices that stand still because the engine can't tell them. */
export const LivePrices = observer(function LivePrices({
  style,
  children,
}: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) {
  const { isSocketSessionConnected } = useStores().authStore;
  return <View style={[style, !isSocketSessionConnected && styles.old]}>{children}</View>;
});

const styles = StyleSheet.create({ old: { opacity: 0.4 } });
