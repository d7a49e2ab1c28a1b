import { StyleSheet, View } from 'react-native';
import { INK, TEXT } from '@/config/theme';
import { BaseText } from '../text/base_text';
import { stripCard } from './strip_card';

/** Card that is shown instead of the assets if a search finds none. */
export const NothingFound = ({ height }: { height: number }) => (
  <View style={[stripCard.card, styles.card, { height }]}>
    <BaseText textKey="wallets:no_search_results" style={styles.text} />
  </View>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', justifyContent: 'center' },
  text: { ...TEXT.label, textAlign: 'center', color: INK.quiet },
});
