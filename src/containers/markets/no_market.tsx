import { StyleSheet } from 'react-native';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { COLORS } from '@/config/theme';

/** Dark page for a market that isn't configured, and therefore has no name or price to show. */
export const NoMarket = () => <BaseWrapper backButton arrowStyle={styles.arrow} style={styles.page} />;

const styles = StyleSheet.create({
  arrow: { color: COLORS.WHITE },
  page: { backgroundColor: COLORS.PORT },
});
