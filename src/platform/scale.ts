import { Dimensions, PixelRatio } from 'react-native';
import { platformOS } from './os';
import { INSETS } from './safe_area';

// The design was drawn for a phone of this size.
const DESIGN_WIDTH = 375;
const DESIGN_HEIGHT = 812;

const { width, height } = Dimensions.get('window');
const shortSide = Math.min(width, height);
const longSide = Math.max(width, height);

// Tablets and browser windows keep a phone's proportions; the smallest phones keep readable text.
const clamp = (factor: number, low: number, high: number) => Math.min(Math.max(factor, low), high);
const widthFactor = clamp(shortSide / DESIGN_WIDTH, 0.85, 1.3);
const heightFactor = clamp(longSide / DESIGN_HEIGHT, 0.85, 1.3);
const fontFactor = clamp(shortSide / DESIGN_WIDTH, 0.92, 1.2);

const scaled = (factor: number) => (size: number) => PixelRatio.roundToNearestPixel(size * factor);

/** Horizontal sizes of the design, on this phone. */
export const scaleWidth = scaled(widthFactor);
/** Vertical sizes, corner radii and squares of the design, on this phone. */
export const scaleHeight = scaled(heightFactor);
/** Font sizes and line heights of the design, on this phone. */
export const scaleFont = scaled(fontFactor);

/** An iPhone with a notch or an island. */
export const isNotchDevice = platformOS.isIOS && INSETS.top > 20;
