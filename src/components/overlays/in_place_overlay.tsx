import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Layer, type LayerProps } from './layer';

type Props = LayerProps & {
  /** Where the card stands: in the middle unless given. */
  place?: StyleProp<ViewStyle>;
};

/** A card that a screen draws over its own area; what lies around the screen stays as it is. */
export const InPlaceOverlay = ({ place = styles.middle, ...layer }: Props) => (
  <Layer
    isInPlace
    place={place}
    canSwipe={false}
    exitMs={350}
    backdropEnterMs={100}
    backdropExitMs={100}
    {...layer}
  />
);

const styles = StyleSheet.create({ middle: { justifyContent: 'center' } });
