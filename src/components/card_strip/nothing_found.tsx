import { StyleSheet, View } from 'react-native';
import { INK, TEXT } from '@/config/theme';
import { BaseText } from '../text/base_text';
import { stripCard } from './strip_card';

/** Card that replaces the list of assets if a search finds nothing. */
export const NothingFound = ({ height }: { height: number }) => (
  <View style={[stripCard.card, styles.card, { height }]}>
    <BaseText textKey="wallets:no_search_results" style={styles.text} />
  </View>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', justifyContent: 'center' },
  text: { ...TEXT.label, textAlign: 'center', color: INK.quiet },
});
