/*
 * Renders the page that confirms a sent gift, working from its two props alone. The address is
 * passed to the translated description as a parameter, so the translation decides where it appears
 * in the sentence, and the footer button is the only control the page adds itself.
 */
import { Image, StyleSheet } from 'react-native';
import { images } from '@/assets/images';
import { BaseButton } from '@/components/buttons/base_button';
import { BaseText } from '@/components/text/base_text';
import { Question } from '@/components/text/question';
import { CardPage } from '@/components/wrappers/card_page';
import { INK, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { i18n } from '@/translations';

/**
 * `close` is used directly as the press handler, so what happens after the button is pressed is up
 * to the parent.
 */
type Props = { email: string; close: () => void };

export const SuccessStep = ({ email, close }: Props) => (
  <CardPage
    contentContainerStyle={styles.content}
    footer={<BaseButton gradient text="common:close" onPress={close} />}
  >
    <Image source={images.success} style={styles.picture} />
    <Question textKey="gifts:success_title" style={styles.title} />
    <BaseText style={styles.text}>{i18n.t('gifts:success_description', { email })}</BaseText>
  </CardPage>
);

const styles = StyleSheet.create({
  content: { gap: scaleHeight(16), paddingBottom: scaleHeight(16) },
  picture: { width: '100%', height: scaleHeight(260), resizeMode: 'contain' },
  title: { ...TEXT.heading, textAlign: 'center' },
  text: { ...TEXT.body, textAlign: 'center', color: INK.quiet },
});
