import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DOUBLE_TAP_MS } from '@/utils/double_tap';

/**
 * Drawn last, it takes the touches at first: the second tap of a double tap must not press what the first has brought
 * under the finger, such as the button of a step that nobody has seen.
 */
export function Shield() {
  const [isUp, setUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setUp(false), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, []);
  return isUp ? <TouchCover /> : null;
}

/** Takes the touches. Phones leave out a view that shows nothing, unless it may not collapse. */
export const TouchCover = () => <View collapsable={false} style={styles.cover} />;

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 1 }, // as high as what a page has raised
});
