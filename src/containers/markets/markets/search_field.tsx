import { Keyboard, StyleSheet } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { IconButton } from '@/components/buttons/icon_button';
import { Icons } from '@/components/icons/icons';
import { BaseInput } from '@/components/inputs/base_input';
import { COLORS, SIZES } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';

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
  const clear = () => {
    setQuery('');
    Keyboard.dismiss();
  };
  return (
    <Animated.View style={[styles.place, leave]}>
      <BaseInput
        value={query}
        onChangeText={setQuery}
        placeholder="markets:search_placeholder"
        autoComplete="off"
        autoCorrect={false}
        returnKeyType="done"
        style={styles.field}
        placeholderStyle={styles.text}
      >
        <Icons type="feather" name="search" size={20} color={COLORS.CADET_BLUE} style={styles.glass} />
        {query ? (
          <IconButton
            label="spoken:clear"
            type="feather"
            name="x"
            color={COLORS.CADET_BLUE}
            onPress={clear}
            style={styles.clear}
          />
        ) : null}
      </BaseInput>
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
  field: { paddingLeft: scaleWidth(32), paddingRight: scaleWidth(36) },
  text: { fontSize: scaleFont(16) },
  glass: { position: 'absolute', left: 0 },
  clear: { position: 'absolute', right: 0 },
});
