import { memo } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Icons } from '@/components/icons/icons';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';

type Props = {
  /** Image of the tile. Callers pass a different image while the tile is selected. */
  image: ImageSourcePropType;
  text: string;
  active: boolean;
  onPress: (index: number) => void;
  /** Index of the tile in its row. */
  index: number;
  /** True for the last tile of a row, which needs space on its right. */
  last: boolean;
};

export const TILE_SIZE = scaleHeight(120);
export const TILE_GAP = scaleWidth(6);

/** Tile with an image and a name. The user chooses one tile of a row. */
export const ItemType = memo(function ItemType({ image, text, active, onPress, index, last }: Props) {
  return (
    <TouchableOpacity
      accessibilityLabel={text.replaceAll('\n', ' ')}
      accessibilityRole="radio"
      aria-checked={active}
      activeOpacity={1}
      onPress={() => onPress(index)}
      style={[styles.tile, active && styles.active, last && styles.last]}
    >
      {active ? (
        <View style={styles.badge}>
          <Icons name="check" size={9} color={COLORS.HAITI} />
        </View>
      ) : null}
      <Image source={image} resizeMode="contain" style={styles.picture} />
      <BaseText style={styles.text}>{text}</BaseText>
    </TouchableOpacity>
  );
});

const styles = StyleSheet.create({
  tile: {
    width: TILE_SIZE,
    height: TILE_SIZE,
    justifyContent: 'flex-end',
    marginRight: TILE_GAP,
    padding: scaleHeight(10),
    borderRadius: scaleHeight(12),
    borderWidth: scaleHeight(1.5),
    borderColor: COLORS.TRANSPARENT,
    backgroundColor: COLORS.PORT_GORE_LIGHT,
  },
  active: { borderColor: COLORS.PICTON_BLUE, backgroundColor: COLORS.BIG_STONE },
  last: { marginRight: scaleWidth(40) },
  badge: {
    position: 'absolute',
    top: scaleHeight(8),
    right: scaleHeight(8),
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(20),
    height: scaleHeight(20),
    borderRadius: scaleHeight(6),
    backgroundColor: COLORS.PICTON_BLUE,
  },
  picture: { width: scaleHeight(36), height: scaleHeight(36), marginBottom: scaleHeight(6) },
  text: { ...TEXT.caption, fontFamily: FONTS.SEMI, color: COLORS.WHITE },
});
