/*
 * Offers the way to the sign-in page and, if the caller wants it, a disclaimer with a link inside
 * the sentence. It keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { INK } from '@/config/theme';
import { URLS } from '@/config/urls';
import { openUrl } from '@/platform/open_url';
import { scaleFont, scaleHeight } from '@/platform/scale';
import { i18n } from '@/translations';
import { QuestionButton } from '../page/question_button';

type Props = { onSignIn: () => void; hasDisclaimer: boolean };

export const SignUpFooter = ({ onSignIn, hasDisclaimer }: Props) => (
  <View style={styles.footer}>
    <QuestionButton question="sign_up:footer_title" answer="sign_up:footer_button" onPress={onSignIn} />
    {hasDisclaimer ? (
      <BaseText style={styles.disclaimer}>
        {i18n.t('sign_up:footer_disclaimer')}
        <BaseText
          accessibilityRole="link"
          onPress={() => openUrl(URLS.signup_security)}
          textKey="sign_up:footer_disclaimer_link"
          style={[styles.disclaimer, styles.underlined]}
        />
        {FULL_STOP}
      </BaseText>
    ) : null}
  </View>
);

/**
 * Stands after the nested text, so it is neither underlined nor part of the link. The component
 * can use it although it is declared further down, because it is read during rendering, when the
 * module has already loaded.
 */
const FULL_STOP = '.';

/**
 * The automatic margin pushes the footer to the bottom if there is free space, and the padding
 * keeps a distance if there is none.
 */
const styles = StyleSheet.create({
  footer: { marginTop: 'auto', paddingTop: scaleHeight(16) },
  disclaimer: {
    textAlign: 'center',
    color: INK.quiet,
    fontSize: scaleFont(10.5),
    lineHeight: scaleFont(15),
  },
  underlined: { textDecorationLine: 'underline' },
});
