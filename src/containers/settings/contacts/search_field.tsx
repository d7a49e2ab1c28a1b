import { StyleSheet } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { SearchInput } from '@/components/inputs/search_input';
import { SIZES } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';

type Props = {
  /** How far the list below has been scrolled. */
  offset: SharedValue<number>;
  search: string;
  setSearch: (search: string) => void;
};

export const SEARCH_HEIGHT = scaleHeight(72);

/** Floats over the top of a list. It fades as that is scrolled, and then makes way. */
export function SearchField({ offset, search, setSearch }: Props) {
  const move = useAnimatedStyle(() => {
    const y = offset.get();
    return {
      opacity: interpolate(y, [0, 20], [1, 0], Extrapolation.CLAMP),
      transform: [{ translateX: y >= 21 ? -SIZES.WIDTH : 0 }],
    };
  });
  return (
    <Animated.View style={[styles.place, move]}>
      <SearchInput placeholder="markets:search_placeholder" query={search} setQuery={setSearch} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    left: 0,
    right: 0,
    justifyContent: 'center',
    height: SEARCH_HEIGHT,
  },
});
