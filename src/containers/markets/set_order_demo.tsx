import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { BaseButton } from '@/components/buttons/base_button';
import { cardStyles } from '@/components/overlays/card_styles';
import { CloseButton } from '@/components/overlays/close_button';
import { PullBar } from '@/components/overlays/pull_bar';
import { BaseText } from '@/components/text/base_text';
import { COLORS, SIZES, TEXT } from '@/config/theme';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { platformOS } from '@/platform/os';
import { aboveSystemBar } from '@/platform/safe_area';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';

/** Page that introduces the new order page to the user. Shown only once. */
export function SetOrderDemo() {
  const { goBack } = useAppNavigation();
  const { setIsTradingDemoWasShawn } = useStores().utilsStore;
  useEffect(() => setIsTradingDemoWasShawn(true), [setIsTradingDemoWasShawn]);
  return (
    <View style={styles.page}>
      <PullBar style={styles.bar} />
      <Image source={images.qovaLabel} resizeMode="contain" style={styles.label} />
      <Image
        source={platformOS.isIOS ? images.tradingDemo : images.tradingDemoAndroid}
        resizeMode="contain"
        style={styles.picture}
      />
      <View style={styles.foot}>
        <Image source={images.shadowDemo} resizeMode="stretch" style={styles.shadow} />
        <BaseText accessibilityRole="header" textKey="set_order_demo:title" style={styles.title} />
        <BaseText textKey="set_order_demo:description" style={styles.text} />
        <BaseButton gradient text="set_order_demo:button_title" onPress={() => goBack()} />
      </View>
      <CloseButton isDark onPress={() => goBack()} style={cardStyles.close} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', backgroundColor: COLORS.PORT_GORE, overflow: 'hidden' },
  bar: { backgroundColor: COLORS.RHINO },
  label: { width: scaleWidth(100), height: scaleHeight(30), marginVertical: scaleHeight(20) },
  // Shrinks the image on small phones to leave room for the text.
  picture: { flexShrink: 1, width: scaleWidth(240), height: scaleHeight(480) },
  foot: {
    width: '100%',
    gap: scaleHeight(12),
    marginTop: 'auto',
    paddingTop: scaleHeight(12),
    paddingHorizontal: scaleWidth(20),
    paddingBottom: aboveSystemBar(scaleHeight(40)),
  },
  shadow: { position: 'absolute', bottom: 0, left: 0, width: SIZES.WIDTH, height: scaleHeight(290) },
  title: { ...TEXT.heading, textAlign: 'center', color: COLORS.WHITE },
  text: { ...TEXT.body, marginBottom: scaleHeight(8), textAlign: 'center', color: COLORS.WHITE },
});
