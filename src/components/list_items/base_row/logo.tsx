import { StyleSheet } from 'react-native';
import { scaleHeight } from '@/platform/scale';
import { RemoteImage } from '../../remote_image';

type Props = {
  uri?: string;
  size?: number;
  /** Name for screen readers, if no text beside the logo names the product. */
  name?: string;
};

/** Shows the logo of a product, or nothing if it has none. */
export const Logo = ({ uri, size = 34, name }: Props) =>
  uri ? (
    <RemoteImage
      accessibilityLabel={name}
      uri={uri}
      style={[styles.logo, { width: scaleHeight(size), height: scaleHeight(size) }]}
    />
  ) : null;

const styles = StyleSheet.create({ logo: { resizeMode: 'contain' } });
