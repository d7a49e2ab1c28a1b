import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { COLORS, SIZES } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { cardStyles } from './card_styles';
import { CloseButton } from './close_button';
import { Layer, type LayerProps } from './layer';

type Props = LayerProps & { hideCloseButton?: boolean; style?: StyleProp<ViewStyle> };

/** Dialog in the centre of the window. */
export function CentredModal({ hideCloseButton, style, children, ...layer }: Props) {
  return (
    <Layer place={styles.place} hasClose={!hideCloseButton} {...layer}>
      <View style={[cardStyles.card, styles.card, style]}>
        {children}
        {hideCloseButton ? null : <CloseButton onPress={layer.hide} style={cardStyles.close} />}
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center' },
  card: {
    marginVertical: Math.max(SIZES.TOP_INSET, scaleHeight(20)),
    shadowColor: COLORS.BLACK,
    shadowOffset: { width: 0, height: 4 },
    shadowOpacity: 0.2,
    shadowRadius: 12,
    elevation: 8,
  },
});
