import { findChromium } from './chromium';

/**
 * Finds the browser before the tests start. Unpacking it takes seconds, and would fail if two of Jest's workers did it
 * at the same time.
 */
export default function setUp() {
  const chromium = findChromium();
  if (chromium) process.env.CHROMIUM = chromium;
}
