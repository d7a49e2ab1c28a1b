import { StyleSheet } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { SearchInput } from '@/components/inputs/search_input';
import { SIZES } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';

type Props = {
  query: string;
  setQuery: (query: string) => void;
  /** How far the list below has been scrolled. */
  offset: SharedValue<number>;
};

/** What the list leaves free for it. */
export const SEARCH_HEIGHT = scaleHeight(64);

/** Lies over the top of the list, and makes room as soon as that scrolls. */
export function SearchField({ query, setQuery, offset }: Props) {
  const leave = useAnimatedStyle(() => ({
    opacity: interpolate(offset.get(), [0, 20], [1, 0], Extrapolation.CLAMP),
    transform: [{ translateX: interpolate(offset.get(), [20, 21], [0, -SIZES.WIDTH], Extrapolation.CLAMP) }],
  }));
  return (
    <Animated.View style={[styles.place, leave]}>
      <SearchInput
        hasClear
        placeholder="markets:search_placeholder"
        query={query}
        setQuery={setQuery}
        inset={0}
        wrapperStyle={null}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: {
    zIndex: 1,
    position: 'absolute',
    left: scaleWidth(20),
    right: scaleWidth(20),
    top: scaleHeight(4),
  },
});
