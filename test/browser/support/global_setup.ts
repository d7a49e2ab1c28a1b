import { findChromium } from './chromium';

/**
 * Finds the browser once, before the tests start. On some machines, the browser must be unpacked first. This takes
 * seconds, and would fail if two of Jest's workers did it at the same time.
 */
export default function setUp() {
  const chromium = findChromium();
  if (chromium) process.env.CHROMIUM = chromium;
}
