import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Layer, type LayerProps } from './layer';

type Props = LayerProps & {
  /** Position of the content. Default: centred. */
  place?: StyleProp<ViewStyle>;
};

/** Dialog or panel that covers only its parent view instead of the whole app. */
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
