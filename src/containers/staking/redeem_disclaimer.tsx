import { type RouteProp, useRoute } from '@react-navigation/native';
import { Image, StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { ButtonPair } from '@/components/buttons/button_pair';
import { BaseText } from '@/components/text/base_text';
import { CardPage } from '@/components/wrappers/card_page';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import type { RouteParams } from '@/navigation/routes/route_params';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight } from '@/platform/scale';

/** Explains the consequences of redeeming staked funds. The user must agree before choosing an amount. */
export function RedeemDisclaimer() {
  const navigation = useAppNavigation();
  const { params } = useRoute<RouteProp<RouteParams, 'RedeemDisclaimer'>>();

  const buttons = (
    <ButtonPair
      quiet={{ text: 'common:disagree', onPress: navigation.goBack }}
      main={{
        text: 'common:agree',
        onPress: () => navigation.navigate(SCREENS_CONFIG.STAKING.REDEEM_FUNDS, params),
      }}
    />
  );

  return (
    <CardPage footer={buttons}>
      <View style={styles.frame}>
        <Image source={images.ic_privacy} resizeMode="contain" style={styles.shield} />
      </View>
      <BaseText accessibilityRole="header" textKey="staking:redeem_disclaimer.title" style={styles.title} />
      <BaseText textKey="staking:redeem_disclaimer.subtitle" style={styles.subtitle} />
      <BaseText textKey="staking:redeem_disclaimer.paragraph" style={styles.paragraph} />
    </CardPage>
  );
}

const styles = StyleSheet.create({
  frame: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(100),
    height: scaleHeight(100),
    borderRadius: scaleHeight(50),
    backgroundColor: COLORS.PICTON_BLUE_01,
  },
  shield: { width: scaleHeight(48), height: scaleHeight(48) },
  title: { ...TEXT.heading, marginTop: scaleHeight(20), textAlign: 'center' },
  subtitle: { ...TEXT.body, marginTop: scaleHeight(12), textAlign: 'center', fontFamily: FONTS.MEDIUM },
  paragraph: { ...TEXT.body, marginVertical: scaleHeight(20), color: INK.quiet },
});
