import { findChromium } from './chromium';

/**
 * Finds the browser once, before the tests start. If the browser must be unpacked first, this takes seconds, and would
 * fail if two of Jest's workers did it at the same time.
 */
export default function setUp() {
  const chromium = findChromium();
  if (chromium) process.env.CHROMIUM = chromium;
}
