/*
 * Lays out a scrolling page of translated text between a pull bar and a fixed pair of buttons. Two
 * lists of text keys become bullet points, and the paragraphs mix translated pieces with links.
 * Cancel goes back, and continue opens the sign-up screen.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonPair } from '@/components/buttons/button_pair';
import { SupportLink, TextLink } from '@/components/notice/text_link';
import { PullBar } from '@/components/overlays/pull_bar';
import { BaseText } from '@/components/text/base_text';
import { BulletPoint } from '@/components/text/bullet_point';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { COLORS, FONTS, INK, SIZES, TEXT } from '@/config/theme';
import { URLS } from '@/config/urls';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { openUrl } from '@/platform/open_url';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n, type TextKey } from '@/translations';

/**
 * The order here is the order on the screen. Each key also serves as the React key of its bullet
 * point, so a key must not occur twice in a list.
 */
const OFFERS: TextKey[] = ['start_privacy:offers_1', 'start_privacy:offers_2', 'start_privacy:offers_3'];
const CRITERIA: TextKey[] = ['start_privacy:start_1', 'start_privacy:start_2'];

/**
 * Used by two links below. The void operator drops the result of openUrl, so the press handler
 * returns nothing.
 */
const openPrivacy = () => void openUrl(URLS.privacy);

/** Explains who an account is suitable for, before the user signs up. Not used by any screen yet. */
export function StartPrivacy() {
  const { goBack, navigate } = useAppNavigation();
  // The buttons stand outside the scrolling wrapper and so stay in view however long the text is.
  // Sentences with a link are split into several translations, whose order in the markup has to
  // match the sentence.
  return (
    <View style={styles.page}>
      <PullBar style={styles.handle} />
      <BaseWrapper bounces={false} contentContainerStyle={styles.content}>
        <BaseText accessibilityRole="header" textKey="start_privacy:title" style={styles.title} />
        <Paragraph>
          {i18n.t('start_privacy:subtitle')}
          <TextLink textKey="start_privacy:subtitle_link" onPress={() => void openUrl(URLS.security)} />
          {FULL_STOP}
        </Paragraph>
        <BaseText textKey="start_privacy:offers" style={styles.label} />
        {OFFERS.map(point)}
        <BaseText textKey="start_privacy:start" style={styles.label} />
        {CRITERIA.map(point)}
        <Paragraph>
          {i18n.t('start_privacy:footer')}
          <TextLink textKey="start_privacy:footer_link" onPress={openPrivacy} />
          {i18n.t('start_privacy:footer_2')}
        </Paragraph>
        <Paragraph>
          {i18n.t('start_privacy:address')}
          <TextLink textKey="start_privacy:address_link" onPress={openPrivacy} />
          {i18n.t('start_privacy:address_2')}
          <SupportLink />
          {i18n.t('start_privacy:address_3')}
        </Paragraph>
      </BaseWrapper>
      <ButtonPair
        quiet={{ text: 'common:cancel', onPress: goBack }}
        main={{ text: 'common:continue', onPress: () => navigate(SCREENS_CONFIG.AUTH.SIGN_UP) }}
        height={scaleHeight(54)}
        style={styles.buttons}
      />
    </View>
  );
}

/**
 * Closes the sentence after the security link. It is declared below the component, which works
 * because it is read only during rendering.
 */
const FULL_STOP = '.';

/**
 * Puts strings and links into one text element, so that they run on as one paragraph.
 */
const Paragraph = ({ children }: PropsWithChildren) => <BaseText style={styles.text}>{children}</BaseText>;

/**
 * Passed straight to map as a plain function, not used as a component, so it must not call hooks.
 * It ignores the index that map also passes.
 */
const point = (textKey: TextKey) => <BulletPoint key={textKey} textKey={textKey} style={styles.text} />;

/**
 * The text style serves both paragraphs and bullet points, so a change to its margin moves both.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    borderTopLeftRadius: scaleHeight(14),
    borderTopRightRadius: scaleHeight(14),
    backgroundColor: COLORS.WHITE,
  },
  handle: { width: scaleWidth(138), height: scaleHeight(5), backgroundColor: COLORS.CADET_BLUE_05 },
  content: { paddingTop: scaleHeight(20), paddingBottom: scaleHeight(20) },
  title: { ...TEXT.title, marginBottom: scaleHeight(14), textAlign: 'center' },
  text: { ...TEXT.body, marginBottom: scaleHeight(12), color: INK.quiet },
  label: { ...TEXT.body, fontFamily: FONTS.SEMI, marginBottom: scaleHeight(10), textAlign: 'center' },
  buttons: {
    paddingTop: scaleHeight(12),
    paddingHorizontal: scaleWidth(20),
    paddingBottom: SIZES.PAGE_FOOT,
  },
});
