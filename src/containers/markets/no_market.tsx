import { StyleSheet } from 'react-native';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { COLORS } from '@/config/theme';

/** As dark as the pages in whose place it stands: a market that isn't configured can be neither named nor priced. */
export const NoMarket = () => <BaseWrapper backButton arrowStyle={styles.arrow} style={styles.page} />;

const styles = StyleSheet.create({
  arrow: { color: COLORS.WHITE },
  page: { backgroundColor: COLORS.PORT },
});
