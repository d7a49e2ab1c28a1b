import { Image, StyleSheet } from 'react-native';
import { scaleHeight } from '@/platform/scale';

type Props = { uri?: string; size?: number };

/** A product's picture; nothing for one that has none. */
export const Logo = ({ uri, size = 34 }: Props) =>
  uri ? (
    <Image source={{ uri }} style={[styles.logo, { width: scaleHeight(size), height: scaleHeight(size) }]} />
  ) : null;

const styles = StyleSheet.create({ logo: { resizeMode: 'contain' } });
