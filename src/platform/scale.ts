import { Dimensions, PixelRatio } from 'react-native';
import { platformOS } from './os';
import { INSETS } from './safe_area';

/** Size in points of the phone for which all sizes in the code are given. Other phones scale them. */
const REFERENCE_WIDTH = 375;
const REFERENCE_HEIGHT = 812;

const { width, height } = Dimensions.get('window');
const shortSide = Math.min(width, height);
const longSide = Math.max(width, height);

/**
 * Limits a scale factor, so that tablets and browser windows keep a phone's proportions and text stays readable on
 * small phones.
 */
const clamp = (factor: number, low: number, high: number) => Math.min(Math.max(factor, low), high);
const widthFactor = clamp(shortSide / REFERENCE_WIDTH, 0.85, 1.3);
const heightFactor = clamp(longSide / REFERENCE_HEIGHT, 0.85, 1.3);
const fontFactor = clamp(shortSide / REFERENCE_WIDTH, 0.92, 1.2);

const createScaler = (factor: number) => (size: number) => PixelRatio.roundToNearestPixel(size * factor);

/** Scales a horizontal size to this phone. */
export const scaleWidth = createScaler(widthFactor);
/** Scales a vertical size, a corner radius or the side of a square to this phone. */
export const scaleHeight = createScaler(heightFactor);
/** Scales a font size or line height to this phone. */
export const scaleFont = createScaler(fontFactor);
/**
 * Scales the font size or height of a page's main amount. On short phones, the amount is smaller than other texts, so
 * that the error message below it stays visible above the keyboard.
 */
export const scaleFigure = createScaler(Math.min(fontFactor, longSide / REFERENCE_HEIGHT));

/** True on iPhones with a notch or a Dynamic Island. */
export const isNotchDevice = platformOS.isIOS && INSETS.top > 20;
