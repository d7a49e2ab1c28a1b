/*
 * Renders a titled radio group of tiles that scrolls sideways. The tiles report only their index,
 * which `choose` turns back into a value before it calls `onChoose`. The selection belongs to the
 * caller, so a tile looks selected only after `chosen` has changed.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { FONTS, INK_ON_DARK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { AnyText } from '@/translations';
import type { Tile } from '../pick_lists/tiles';
import { ItemType, TILE_GAP, TILE_SIZE } from './item_type';

type Props<Value extends string> = {
  title: AnyText;
  tiles: readonly Tile<Value>[];
  /**
   * A plain string, so that it may also be empty or a value without a tile. No tile is then
   * active.
   */
  chosen: string;
  /** Called only if the user chooses a tile that isn't selected yet. */
  onChoose: (value: Value) => void;
};

/** Row of tiles that is as wide as the screen and can be scrolled. Initially, the selected tile is visible. */
export function TileRow<Value extends string>({ title, tiles, chosen, onChoose }: Props<Value>) {
  const row = useRef<ScrollView>(null);
  // Used to scroll to the selected tile once the content has its size. For the third tile, the
  // index is 2 and the offset is two tile widths plus two gaps, which puts the tile at the left
  // margin unless the row ends earlier.
  const place = tiles.findIndex(({ value }) => value === chosen);
  const choose = (index: number) => {
    const tile = tiles[index];
    if (tile && tile.value !== chosen) onChoose(tile.value);
  };
  return (
    <View accessibilityRole="radiogroup">
      <BaseText capitalize textKey={title} style={styles.title} />
      <ScrollView
        ref={row}
        horizontal
        keyboardShouldPersistTaps="handled"
        onContentSizeChange={() =>
          row.current?.scrollTo({ x: place * (TILE_SIZE + TILE_GAP), animated: false })
        }
        showsHorizontalScrollIndicator={false}
        style={styles.row}
        contentContainerStyle={styles.tiles}
      >
        {tiles.map(({ value, label, image, activeImage }, index) => (
          <ItemType
            key={value}
            image={value === chosen ? activeImage : image}
            text={label}
            active={value === chosen}
            onPress={choose}
            index={index}
            last={index === tiles.length - 1}
          />
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * The row extends by this margin on both sides, and the same padding on the left brings the first
 * tile back in line with the title. The parent therefore needs a horizontal padding of the same
 * size for the row to reach the edges of the screen.
 */
const MARGIN = scaleWidth(20);

const styles = StyleSheet.create({
  title: {
    ...TEXT.caption,
    fontFamily: FONTS.MEDIUM,
    marginBottom: scaleHeight(10),
    color: INK_ON_DARK.quiet,
  },
  row: { flexGrow: 0, marginHorizontal: -MARGIN },
  tiles: { paddingLeft: MARGIN },
});
