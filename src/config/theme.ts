import { Dimensions, StatusBar } from 'react-native';
import { platformOS } from '@/platform/os';
import { aboveSystemBar, belowStatusBar, INSETS } from '@/platform/safe_area';
import { isNotchDevice, scaleFont, scaleHeight } from '@/platform/scale';

/** The seven weights of the Inter typeface. */
export const FONTS = {
  THIN: 'Inter-Thin',
  LIGHT: 'Inter-Light',
  REGULAR: 'Inter-Regular',
  MEDIUM: 'Inter-Medium',
  SEMI: 'Inter-SemiBold',
  BOLD: 'Inter-Bold',
  BLACK: 'Inter-Black',
} as const;

const step = (fontFamily: string, fontSize: number, lineHeight: number) => ({
  fontFamily,
  fontSize: scaleFont(fontSize),
  lineHeight: scaleFont(lineHeight),
});

/**
 * Text styles, from large to small. Each contains the font, its size and the line height. Components add the colour.
 */
export const TEXT = {
  /** Style of the largest text, such as the main amount or price on a screen. */
  figure: step(FONTS.SEMI, 32, 39),
  /** Style of page headings. */
  heading: step(FONTS.SEMI, 26, 32),
  /** Style of the titles of modal pages, sheets, dialogs and sections. */
  title: step(FONTS.SEMI, 18, 22),
  /** Style of the most important text in a list row, such as a name or an amount. */
  row: step(FONTS.MEDIUM, 16, 20),
  /** Style of text that consists of whole sentences. */
  body: step(FONTS.REGULAR, 15, 20),
  /** Style of the labels of small buttons and chips. */
  label: step(FONTS.MEDIUM, 14, 18),
  /** Style of less important text, such as an explanation below an input field. */
  detail: step(FONTS.REGULAR, 13, 17),
  /** Style of captions, and of all text without another style. */
  caption: step(FONTS.REGULAR, 12, 15),
} as const;

/** Colours by name. A number at the end of a name is the opacity: `_01` means 10%, `_005` means 5%. */
export const COLORS = {
  APPLE_GREEN: '#4CAF50',
  ALICE_BLUE: '#EEF4FA',
  CADET_BLUE: '#A2A9BC',
  CADET_BLUE_TRANSPARENT: '#A2A9BC33',
  TRANSPARENT: 'transparent',
  RED: '#FF0000',
  MANDY_BRIGHT: '#EA4966',
  ERROR: '#F56358',
  LINK: '#2E5FE6',
  CHESTNUT_ROSE: '#CD5867',
  HAITI: '#10122F',
  WILD_BLUE_YONDER: '#7F82B0',
  RHINO: '#2C2F58',
  RHINO_LIGHT: '#2F3B5F',
  BIG_STONE: '#151838',
  PICKLED_BLUEWOOD: '#35385F',
  MARTINIQUE: '#33365E',
  PORT_GORE: '#17193A',
  PORT_GORE_TRANSPARENT: '#17193A00',
  PORT_GORE_LIGHT: '#25284E',
  PORT_GORE_DARK: '#121430',
  PORT: '#1A1D3F',
  COMET: '#5D6083',
  LYNCH: '#6E78A3',
  ROSE: '#E8899A',
  EAST_BAY: '#3C3F6C',
  WILD_BLUE_YONDER_B: '#6C7099',
  KIMBERLY_B: '#6B6F9C',
  YELLOW_SEA: '#FAB005',
  PICTON_BLUE: '#41a0e5',
  PICTON_BLUE_TRANSPARENT: '#41a0e51a',
  AMETHYST_SMOKE: '#9295b7',
  CORNFLOWER_BLUE: '#63b3ee',
  CORNFLOWER_BLUE_02: 'rgba(99, 179, 238, 0.2)',
  CORNFLOWER_BLUE_TRANSPARENT: '#63b3ee00',
  HAVELOCK_BLUE: '#409bde',
  WATERLOO: '#6E7195',
  BLACK: '#000000',
  MIRAGE: '#1E203C',
  MIRAGE_BLACK: '#14162C',
  KIMBERLY: '#71749D',
  EBONY_CLAY: '#272943',
  EBONY: '#101228',
  REGENT_GRAY: '#86929C',
  WHITE_LILAC: '#F7F8FC',
  TRADEWIND: '#64C0AA',
  MANATEE: '#8B909C',
  MANDY: '#E25D6A',
  TREE_POPPY: '#F7931A',
  KEPPEL: '#48AF97',
  WHITE: '#FFFFFF',
  MISCHKA: '#D3D7E2',
  FROLY: '#EE6A77',
  FROLY_01: '#EE6A771A',
  FROLY_015: 'rgba(238, 106, 119, 0.15)',
  EBONY_08: 'rgba(16, 18, 40, 0.8)',
  EBONY_04: 'rgba(16, 18, 40, 0.4)',
  DOWNY: '#6cd3bb',
  SHAMROCK: '#2ECC71',
  CATSKILL_WHITE: '#F1F4F8',
  CATSKILL_WHITE_LIGHT: '#F4F6FA',
  CATSKILL: '#F2F5F9',
  TRADEWIND_01: 'rgba(100, 192, 170, 0.1)',
  TRADEWIND_02: 'rgba(100, 192, 170, 0.2)',
  TRADEWIND_03: 'rgba(100, 192, 170, 0.3)',
  MYSTIC: '#DAE2EA',
  SELAGO: '#E9ECF8',
  TITAN_WHITE: '#FEFEFF',
  ATHENS_GRAY: '#E7ECF3',
  SHAKESPEARE: '#4AA3D1',
  MYSTIC_05: 'rgba(218, 226, 234, 0.5)',
  MYSTIC_07: 'rgba(218, 226, 234, 0.7)',
  CADET_BLUE_03: 'rgba(162, 169, 188, 0.3)',
  CADET_BLUE_05: 'rgba(162, 169, 188, 0.5)',
  CADET_BLUE_01: 'rgba(162, 169, 188, 0.1)',
  TREE_POPPY_01: 'rgba(247, 147, 26, 0.1)',
  AMETHYST_SMOKE_06: 'rgba(146, 149, 183, 0.6)',
  AMETHYST_SMOKE_01: 'rgba(146, 149, 183, 0.1)',
  PICTON_BLUE_005: 'rgba(65, 160, 229, 0.05)',
  PICTON_BLUE_01: 'rgba(65, 160, 229, 0.1)',
  PICTON_BLUE_03: 'rgba(65, 160, 229, 0.3)',
  COMET_06: 'rgba(93, 96, 131, 0.6)',
  BIG_STONE_08: 'rgba(21, 24, 56, 0.8)',
  BIG_STONE_09: 'rgba(21, 24, 56, 0.9)',
  BIG_STONE_05: 'rgba(21, 24, 56, 0.5)',
  RHINO_02: 'rgba(44, 47, 88, 0.2)',
  PORT_GORE_LIGHT_05: 'rgba(37, 40, 78, 0.5)',
  KEPPEL_01: 'rgba(72, 175, 151, 0.1)',
  KEPPEL_015: 'rgba(72, 175, 151, 0.15)',
  MANDY_01: 'rgba(226, 93, 106, 0.1)',
  CORNFLOWER_BLUE_01: 'rgba(99, 179, 238, 0.1)',
  DOWNY_01: 'rgba(108, 211, 187, 0.1)',
  DOWNY_02: 'rgba(108, 211, 187, 0.2)',
  CORNFLOWER_BLUE_LIGHT_01: 'rgba(141, 201, 245, 0.1)',
  TRADEWIND_005: 'rgba(100, 192, 170, 0.05)',
  RHINO_LIGHT_05: 'rgba(57, 69, 95, 0.5)',
  FIORD_07: 'rgba(62, 66, 106, 0.7)',
  WHITE_0: 'rgba(255, 255, 255, 0)',
  WHITE_06: 'rgba(255, 255, 255, 0.6)',
  WHITE_01: 'rgba(255, 255, 255, 0.1)',
  WHITE_05: 'rgba(255, 255, 255, 0.5)',
  WHITE_08: 'rgba(255, 255, 255, 0.8)',
  ALABASTER_015: 'rgba(250, 250, 250, 0.15)',
  PICKLED_BLUEWOOD_06: 'rgba(53, 56, 95, 0.6)',
  PICKLED_BLUEWOOD_05: 'rgba(53, 56, 95, 0.5)',
  LOGAN_01: 'rgba(176, 179, 210, 0.1)',
  LOGAN_02: 'rgba(176, 179, 210, 0.2)',
  CHESTNUT_ROSE_01: 'rgba(205, 88, 103, 0.1)',
  WILD_BLUE_YONDER_05: 'rgba(127, 130, 176, 0.7)',
  INPUT: { TEXT_COLOR: '#10122F', BORDER_COLOR: '#D3D7E2' },
  BUTTON: { BACKGROUND_COLOR: '#41a0e5' },
  CHECKBOX: { OUTERBOX_BORDER: '#D3D7E2', LABEL: '#10122F' },
  HEADER: { TEXT: '#10122F' },
  CHART: {
    TREE_POPPY: '#F7931A',
    CORNFLOWER_BLUE: '#63b3ee',
    GRAY_SUIT: '#C0C4D0',
    HAITI: '#10122F',
    MANTIS: '#7AC260',
    JADE: '#00B26B',
    AZURE_RADIANCE: '#0A84FF',
    SCIENCE_BLUE: '#0668D1',
    ANZAC: '#DFB443',
    KIMBERLY: '#71749D',
    ROYAL_BLUE: '#3F6BE8',
    WHITE: '#FFFFFF',
  },
} as const;

/**
 * Colours for small text, such as captions, field labels and daily price changes, and for the borders of empty boxes.
 * They are readable on all light backgrounds. Most colours in `COLORS` are too light for that.
 */
export const INK = {
  quiet: '#62688A',
  rise: '#2C7362',
  fall: '#C62D3C',
  link: '#186DAA',
  warning: '#985505',
} as const;

/** Colours for small text on dark backgrounds. Each one replaces the colour with the same name in `INK`. */
export const INK_ON_DARK: Record<keyof typeof INK, string> = {
  quiet: '#A2A9BC',
  rise: '#6CD3BB',
  fall: '#F07F8A',
  link: '#63B3EE',
  warning: '#F7931A',
};

/** Backgrounds that are too bright for white text. */
const BRIGHT: readonly unknown[] = [
  COLORS.CORNFLOWER_BLUE,
  COLORS.PICTON_BLUE,
  COLORS.HAVELOCK_BLUE,
  COLORS.DOWNY,
  COLORS.KEPPEL,
  COLORS.TRADEWIND,
  COLORS.FROLY,
  COLORS.MANDY,
];

/** Returns the colour for the label and icon of a button, selected tab or banner. `fill` is its background colour. */
export const labelOn = (fill?: unknown) => (BRIGHT.includes(fill) ? COLORS.HAITI : COLORS.WHITE);

const screen = Dimensions.get('screen');
const window = Dimensions.get('window');
const STATUS_BAR_HEIGHT = platformOS.isIOS ? 0 : StatusBar.currentHeight || 24;
const FOOT = scaleHeight(isNotchDevice ? 35 : 20);
const currencyHeaderExtra = platformOS.isIOS && !isNotchDevice ? 35 : 50;

/**
 * Sizes in points. The app measures the screen only once at the start, so these sizes don't change when the user turns
 * the phone.
 */
export const SIZES = {
  WIDTH: window.width,
  HEIGHT: window.height,
  SCREEN_WIDTH: screen.width,
  SCREEN_HEIGHT: screen.height,
  PADDING_BOTTOM_INPUT: 20,
  BASE_HEADER_HEIGHT: scaleHeight(isNotchDevice ? 80 : 60),
  TOP_INSET: INSETS.top,
  BOTTOM_INSET: INSETS.bottom || 50,
  /** Distance between the top of the screen and the header of a page. */
  HEADER_TOP: belowStatusBar(scaleHeight(platformOS.isIOS ? 50 : 25)),
  /**
   * Distance between the top of the screen and a modal page. It is small, so that the modal page covers the title of
   * the page below.
   */
  CARD_TOP: Math.max(10, INSETS.top + 2),
  /** Space below the last button of a page. */
  PAGE_FOOT: aboveSystemBar(FOOT),
  /**
   * Space below the last button of a sheet. Sheets end above Android's navigation bar, so they need no space for it.
   */
  SHEET_FOOT: FOOT,
  /**
   * Height of Android's navigation bar, which must not cover any buttons. 0 on iPhones, where buttons may extend behind
   * the home indicator.
   */
  NAVIGATION_BAR: platformOS.isAndroid ? INSETS.bottom : 0,
  STATUS_BAR_HEIGHT,
  BOTTOM_TABS_HEIGHT: scaleHeight(60) + (isNotchDevice ? 28 : 24),
  ADVANCED_CHART_HEIGHT: window.width - STATUS_BAR_HEIGHT - scaleHeight(platformOS.isIOS ? 35 : 45),
  ADVANCED_HEADER_HEIGHT: scaleHeight(platformOS.isIOS ? 190 : 175),
  CURRENCY_HEADER_HEIGHT: scaleHeight(190 + currencyHeaderExtra),
  FIAT_CHART_HEIGHT: scaleHeight(200),
  CURRENCY_CHART_HEIGHT: scaleHeight(210),
} as const;

/**
 * Returns the top margin of a title with a taller element beside it, such as a button. The margin keeps this element
 * below the status bar. `rise` is how far the element extends above the title.
 */
export const headerBeside = (rise: number) => belowStatusBar(SIZES.HEADER_TOP - rise) + rise;

const slop = (by: number) => ({ left: by, right: by, top: by, bottom: by });

/** Values for `hitSlop`, which extends the touch area of a small control beyond its visible edges. */
export const HIT_SLOP = { SMALL: slop(5), REGULAR: slop(10), MEDIUM: slop(15), MAX: slop(20) } as const;
