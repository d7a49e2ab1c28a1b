import { StyleSheet } from 'react-native';
import { scaleHeight } from '@/platform/scale';
import { RemoteImage } from '../../remote_image/remote_image';

type Props = {
  uri?: string;
  size?: number;
  /** For screen readers, where no text beside the logo says whose it is. */
  name?: string;
};

/** The logo of a product, or nothing if it has none. */
export const Logo = ({ uri, size = 34, name }: Props) =>
  uri ? (
    <RemoteImage
      accessibilityLabel={name}
      uri={uri}
      style={[styles.logo, { width: scaleHeight(size), height: scaleHeight(size) }]}
    />
  ) : null;

const styles = StyleSheet.create({ logo: { resizeMode: 'contain' } });
