/*
 * Draws a fixed notice: one card, centred on a layer that fills the screen, with a title, a
 * description, a sentence that contains a link, and a signature. The sentence joins three
 * translations inside one outer text, so that they wrap as a single paragraph. The press handler
 * sits on that outer text, so a press anywhere in the sentence opens the address. The signature is
 * translated in two steps, because the translated team name is inserted into it.
 */
import { StyleSheet, View } from 'react-native';
import { COLORS, FONTS, SIZES, TEXT } from '@/config/theme';
import { URLS } from '@/config/urls';
import { openUrl } from '@/platform/open_url';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';
import { Icons } from './icons/icons';
import { BaseText } from './text/base_text';

/** Maintenance notice that replaces the whole app. It uses no store, no session and no network. */
export const UnderMaintenance = () => (
  <View style={styles.layer}>
    <View style={styles.card}>
      <BaseText accessibilityRole="header" textKey="under_maintenance:title" style={styles.title} />
      <BaseText textKey="under_maintenance:description" style={styles.text} />
      <BaseText accessibilityRole="link" onPress={() => openUrl(URLS.Twitter)} style={styles.text}>
        {i18n.t('under_maintenance:link1')}
        <BaseText textKey="under_maintenance:account" style={[styles.text, styles.link]} />
        {i18n.t('under_maintenance:link2')}
      </BaseText>
      <View style={styles.footer}>
        <Icons name="logo" size={18} style={styles.logo} />
        <BaseText style={[styles.text, styles.team]}>
          {i18n.t('under_maintenance:signature', { team: i18n.t('under_maintenance:team') })}
        </BaseText>
      </View>
    </View>
  </View>
);

/**
 * Where two styles are combined, the later one wins: `link` recolours the account name, and `team`
 * removes the top margin of `text`, because the footer row already has that margin.
 */
const styles = StyleSheet.create({
  layer: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.BIG_STONE_08,
  },
  card: {
    width: SIZES.WIDTH - scaleWidth(40),
    paddingVertical: scaleHeight(28),
    paddingHorizontal: scaleWidth(20),
    borderRadius: scaleHeight(12),
    backgroundColor: COLORS.WHITE_08,
  },
  title: {
    ...TEXT.heading,
    marginBottom: scaleHeight(5),
    color: COLORS.RHINO,
  },
  text: {
    ...TEXT.row,
    fontFamily: FONTS.REGULAR,
    marginTop: scaleHeight(15),
    color: COLORS.BIG_STONE_08,
  },
  link: { color: COLORS.PICTON_BLUE, textDecorationLine: 'underline' },
  footer: { flexDirection: 'row', alignItems: 'center', marginTop: scaleHeight(15) },
  logo: { marginRight: scaleWidth(6), color: COLORS.PICTON_BLUE },
  team: { marginTop: 0 },
});
