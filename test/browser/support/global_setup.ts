import { findChromium } from './chromium';

/**
 * Finds the browser once for all workers. Unpacking it takes seconds, and two workers must not do it at the same time.
 */
export default function setUp() {
  const chromium = findChromium();
  if (chromium) process.env.CHROMIUM = chromium;
}
