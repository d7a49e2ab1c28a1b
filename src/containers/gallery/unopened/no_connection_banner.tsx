import { StyleSheet } from 'react-native';
import { BusyLayer } from '@/components/overlays/busy_layer';
import { AnnouncedText } from '@/components/text/announced_text';
import { COLORS, FONTS, SIZES, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';

/** Blocks the app and says that there is no connection. Not used by any screen yet. */
export const NoConnectionBanner = () => (
  <BusyLayer>
    <AnnouncedText textKey="common:no_internet.title" style={styles.text} />
  </BusyLayer>
);

const styles = StyleSheet.create({
  text: {
    ...TEXT.title,
    fontFamily: FONTS.REGULAR,
    position: 'absolute',
    top: SIZES.HEIGHT / 2 - scaleHeight(100),
    width: '100%',
    textAlign: 'center',
    color: COLORS.WHITE,
  },
});
