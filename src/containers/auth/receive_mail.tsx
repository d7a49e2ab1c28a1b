import { Image, StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { BaseButton } from '@/components/buttons/base_button';
import { BaseText } from '@/components/text/base_text';
import { headingStyles } from '@/components/text/heading_styles';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { KeyboardWrapper } from '@/components/wrappers/keyboard_wrapper';
import { COLORS, SIZES } from '@/config/theme';
import { aboveSystemBar } from '@/platform/safe_area';
import { scaleHeight, scaleWidth } from '@/platform/scale';

/** Page that offers a newsletter. Its buttons do nothing. Not used by any screen yet. */
export const ReceiveMail = () => (
  <KeyboardWrapper verticalOffset={0}>
    <BaseWrapper
      bounces={false}
      gradientColors={[COLORS.WHITE, COLORS.CATSKILL_WHITE]}
      contentContainerStyle={styles.content}
    >
      <View style={styles.picture}>
        <Image accessible={false} source={images.stayInTheLoop} style={styles.image} />
      </View>
      <View style={styles.texts}>
        <BaseText accessibilityRole="header" textKey="receive_mail:title" style={headingStyles.title} />
        <BaseText textKey="receive_mail:description" style={headingStyles.text} />
      </View>
      <View style={styles.buttons}>
        <BaseButton gradient text="receive_mail:positive_title" />
        <BaseButton text="receive_mail:negative_title" style={styles.outlined} />
      </View>
    </BaseWrapper>
  </KeyboardWrapper>
);

/** Height of the image above the page's two buttons. It is lower on small phones, so that both buttons stay visible. */
const PICTURE = Math.min(scaleHeight(430), SIZES.HEIGHT - scaleHeight(370));

const styles = StyleSheet.create({
  content: {
    justifyContent: 'space-between',
    paddingHorizontal: 0,
    paddingBottom: aboveSystemBar(scaleHeight(50)),
  },
  picture: { height: PICTURE, justifyContent: 'center' },
  image: { width: SIZES.WIDTH, height: '100%', resizeMode: 'contain' },
  texts: { paddingHorizontal: scaleWidth(20) },
  buttons: { gap: scaleHeight(12), marginTop: scaleHeight(30), paddingHorizontal: scaleWidth(20) },
  outlined: { borderWidth: 1.5, borderColor: COLORS.PICTON_BLUE },
});
