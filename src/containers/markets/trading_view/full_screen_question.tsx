import { StyleSheet, View } from 'react-native';
import { ButtonPair } from '@/components/buttons/button_pair';
import { InPlaceOverlay } from '@/components/overlays/in_place_overlay';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';

type Props = { isVisible: boolean; answer: (isWanted: boolean) => void };

/**
 * Asks the user whether turning the phone to landscape orientation should open the chart in full screen. The question
 * doesn't appear again after the user has answered it.
 */
export const FullScreenQuestion = ({ isVisible, answer }: Props) => (
  <InPlaceOverlay
    isVisible={isVisible}
    hide={() => answer(false)}
    name="trading_view:title_modal"
    place={styles.place}
  >
    <View style={styles.card}>
      <BaseText accessibilityRole="header" textKey="trading_view:title_modal" style={styles.title} />
      <BaseText textKey="trading_view:description_modal" style={styles.text} />
      <ButtonPair
        quiet={{ text: 'trading_view:no', onPress: () => answer(false) }}
        main={{ text: 'trading_view:yes', onPress: () => answer(true) }}
        height={scaleHeight(48)}
      />
    </View>
  </InPlaceOverlay>
);

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center' },
  card: {
    gap: scaleHeight(14),
    maxWidth: scaleWidth(520),
    padding: scaleHeight(20),
    borderRadius: scaleHeight(14),
    backgroundColor: COLORS.WHITE,
  },
  title: { ...TEXT.title, textAlign: 'center' },
  text: { ...TEXT.body, textAlign: 'center', color: INK.quiet },
});
