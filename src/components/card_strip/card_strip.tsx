import type { PropsWithChildren, Ref } from 'react';
import { FlatList, type FlatListProps, StyleSheet, View } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';

type Props<Card> = PropsWithChildren<
  Pick<FlatListProps<Card>, 'renderItem' | 'ListEmptyComponent'> & {
    cards: readonly Card[];
    ref?: Ref<FlatList<Card>>;
  }
>;

/** Horizontal list of cards at the bottom of a tab, one for each asset. The children are shown above the cards. */
export const CardStrip = <Card extends { productId: number }>({ cards, children, ...rest }: Props<Card>) => (
  <View style={styles.panel}>
    {children}
    <FlatList
      horizontal
      data={cards}
      keyExtractor={({ productId }) => String(productId)}
      initialNumToRender={3}
      directionalLockEnabled
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.cards}
      {...rest}
    />
  </View>
);

const styles = StyleSheet.create({
  panel: {
    paddingBottom: scaleHeight(12),
    borderTopLeftRadius: scaleHeight(20),
    borderTopRightRadius: scaleHeight(20),
    backgroundColor: COLORS.CATSKILL_WHITE,
  },
  cards: { flexGrow: 1, paddingHorizontal: scaleWidth(16), gap: scaleWidth(8) },
});
