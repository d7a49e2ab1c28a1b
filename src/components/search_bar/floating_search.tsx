import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { SIZES } from '@/config/theme';
import { SearchInput } from '../inputs/search_input';

type Props = Omit<ComponentProps<typeof SearchInput>, 'placeholder'> & {
  /** Scroll position of the list below the search field. */
  offset: SharedValue<number>;
};

/** Search field over the top of a list. It fades out and moves away when the list is scrolled. */
export function FloatingSearch({ offset, ...search }: Props) {
  const leave = useAnimatedStyle(() => ({
    opacity: interpolate(offset.get(), [0, 20], [1, 0], Extrapolation.CLAMP),
    transform: [{ translateX: offset.get() > 20 ? -SIZES.WIDTH : 0 }],
  }));
  return (
    <Animated.View style={[styles.place, leave]}>
      <SearchInput placeholder="markets:search_placeholder" {...search} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { zIndex: 1, position: 'absolute', left: 0, right: 0 },
});
