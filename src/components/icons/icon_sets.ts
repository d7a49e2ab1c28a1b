/*
 * Builds the icon sets from glyph maps and bundled font files, and derives the types that limit
 * which set and icon names callers can use. Preloading goes through the same sets and skips those
 * with an empty glyph map. Because it uses `Promise.allSettled`, one font that fails to load
 * neither rejects the result nor stops the others.
 */
import createIconSet from '@expo/vector-icons/createIconSet';
import { GLYPH_CODES } from './glyph_codes';

/** Icon sets by key. Each set loads its font when one of its icons is first rendered. */
export const ICON_SETS = {
  svgIcon: createIconSet(GLYPH_CODES.svgIcon, 'icomoon', require('@/assets/fonts/icomoon.ttf')),
  material: createIconSet(
    GLYPH_CODES.material,
    'material',
    require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialIcons.ttf'),
  ),
  materialCommunity: createIconSet(
    GLYPH_CODES.materialCommunity,
    'material-community',
    require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialCommunityIcons.ttf'),
  ),
  ant: createIconSet(
    GLYPH_CODES.ant,
    'anticon',
    require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/AntDesign.ttf'),
  ),
  feather: createIconSet(
    GLYPH_CODES.feather,
    'feather',
    require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Feather.ttf'),
  ),
  octicons: createIconSet(
    GLYPH_CODES.octicons,
    'octicons',
    require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Octicons.ttf'),
  ),
  entypo: createIconSet(
    GLYPH_CODES.entypo,
    'entypo',
    require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Entypo.ttf'),
  ),
  fontAwesome: createIconSet(
    GLYPH_CODES.fontAwesome,
    'FontAwesome',
    require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/FontAwesome.ttf'),
  ),
  fontAwesome5: createIconSet(
    GLYPH_CODES.fontAwesome5,
    'FontAwesome5',
    require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/FontAwesome5_Solid.ttf'),
  ),
  ionicons: createIconSet(
    GLYPH_CODES.ionicons,
    'ionicons',
    require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf'),
  ),
  simple: createIconSet(
    GLYPH_CODES.simple,
    'simple-line-icons',
    require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/SimpleLineIcons.ttf'),
  ),
};

/**
 * Follows the keys of `ICON_SETS`, and `GLYPH_CODES` needs an entry under each of them.
 */
export type IconSet = keyof typeof ICON_SETS;
/**
 * Collects the names set by set, because `keyof` on a union of the maps would keep just the names
 * they share. The result isn't tied to a set: a name from `entypo` also compiles with
 * `type="feather"`.
 */
export type IconName = { [S in IconSet]: keyof (typeof GLYPH_CODES)[S] }[IconSet];

/**
 * The cast is needed because `Object.entries` returns its keys as plain strings.
 */
const hasGlyphs = (key: string) => Object.keys(GLYPH_CODES[key as IconSet]).length > 0;

/** Loads the icon fonts in advance. Otherwise, the first icon of each set would appear late. */
export const loadIconFonts = () =>
  Promise.allSettled(
    Object.entries(ICON_SETS).map(([key, set]) => (hasGlyphs(key) ? set.loadFont() : undefined)),
  );
