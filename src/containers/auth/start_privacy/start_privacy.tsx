/*
 * Shows translated text about the account in a scrolling area, with a drawn handle above it and
 * two buttons of equal width below. Small helpers in the same module turn text keys into bullet
 * points and wrap mixed text and links into paragraphs. The user leaves by cancelling, which goes
 * back, or by continuing to sign-up.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { SupportLink, TextLink } from '@/components/notice/text_link';
import { BaseText } from '@/components/text/base_text';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { URLS } from '@/config/urls';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { openUrl } from '@/platform/open_url';
import { isNotchDevice, scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n, type TextKey } from '@/translations';

/**
 * Adding a line to the page takes a new key here and its translation; the markup maps over the
 * whole list.
 */
const OFFERS: TextKey[] = ['start_privacy:offers_1', 'start_privacy:offers_2', 'start_privacy:offers_3'];
/**
 * Rendered by the same helper as the list above, under a heading of its own.
 */
const CRITERIA: TextKey[] = ['start_privacy:start_1', 'start_privacy:start_2'];

/**
 * Shared by the links in the last two paragraphs, so both open the same page.
 */
const openPrivacy = () => void openUrl(URLS.privacy);

/** Whether an account suits somebody, before they open one. */
export function StartPrivacy() {
  // The route name is written out as 'SignUp' in the continue button, so renaming that route means
  // changing it there too.
  const { goBack, navigate } = useAppNavigation();
  return (
    <View style={styles.page}>
      <View style={styles.handle} />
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
      <View style={styles.buttons}>
        <BaseButton
          text="common:cancel"
          onPress={goBack}
          style={[styles.button, styles.cancel]}
          textStyle={styles.cancelText}
        />
        <BaseButton
          gradient
          text="common:continue"
          onPress={() => navigate('SignUp')}
          style={styles.button}
          gradientStyle={styles.gradient}
        />
      </View>
    </View>
  );
}

const FULL_STOP = '.';

const Paragraph = ({ children }: PropsWithChildren) => <BaseText style={styles.text}>{children}</BaseText>;

/**
 * The key sits on the outer row because that is the element map returns. The dot is a plain view,
 * and the text beside it takes the remaining width, so long lines wrap next to the dot and not
 * below it.
 */
const point = (textKey: TextKey) => (
  <View key={textKey} style={styles.point}>
    <View style={styles.dot} />
    <BaseText textKey={textKey} style={[styles.text, styles.pointText]} />
  </View>
);

/**
 * Used for both the button and its gradient, so that the gradient fills the full height. It must
 * stand above the styles, which read it while the module loads.
 */
const BUTTON_HEIGHT = scaleHeight(54);

/**
 * The dot is 6 wide with a radius of 3, which makes it a circle. Its top margin scales with the
 * font, not the screen height, to keep it level with the first line of text. The bottom padding of
 * the buttons is scaled from 35 on devices with a notch and from 20 on others.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    borderTopLeftRadius: scaleHeight(14),
    borderTopRightRadius: scaleHeight(14),
    backgroundColor: COLORS.WHITE,
  },
  handle: {
    alignSelf: 'center',
    width: scaleWidth(138),
    height: scaleHeight(5),
    marginTop: scaleHeight(10),
    borderRadius: scaleHeight(3),
    backgroundColor: COLORS.CADET_BLUE_05,
  },
  content: { paddingTop: scaleHeight(20), paddingBottom: scaleHeight(20) },
  title: { ...TEXT.title, marginBottom: scaleHeight(14), textAlign: 'center' },
  text: { ...TEXT.body, marginBottom: scaleHeight(12), color: INK.quiet },
  label: { ...TEXT.body, fontFamily: FONTS.SEMI, marginBottom: scaleHeight(10), textAlign: 'center' },
  point: { flexDirection: 'row' },
  dot: {
    width: 6,
    height: 6,
    marginTop: scaleFont(7),
    marginRight: scaleWidth(10),
    borderRadius: 3,
    backgroundColor: COLORS.PICTON_BLUE,
  },
  pointText: { flex: 1 },
  buttons: {
    flexDirection: 'row',
    gap: scaleWidth(12),
    paddingTop: scaleHeight(12),
    paddingHorizontal: scaleWidth(20),
    paddingBottom: scaleHeight(isNotchDevice ? 35 : 20),
  },
  button: { flex: 1, width: 'auto', height: BUTTON_HEIGHT },
  gradient: { height: BUTTON_HEIGHT },
  cancel: { borderWidth: 1, borderColor: COLORS.PICTON_BLUE },
  cancelText: { color: INK.link },
});
