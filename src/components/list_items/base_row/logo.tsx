import { Image, StyleSheet } from 'react-native';
import { scaleHeight } from '@/platform/scale';

type Props = {
  uri?: string;
  size?: number;
  /** For screen readers, where no text beside the logo says whose it is. */
  name?: string;
};

/** A product's picture; nothing for one that has none. */
export const Logo = ({ uri, size = 34, name }: Props) =>
  uri ? (
    <Image
      accessibilityLabel={name}
      source={{ uri }}
      style={[styles.logo, { width: scaleHeight(size), height: scaleHeight(size) }]}
    />
  ) : null;

const styles = StyleSheet.create({ logo: { resizeMode: 'contain' } });
