import { findChromium } from './chromium';

/** Finds the browser once for all workers: unpacking it takes seconds, and two at a time would disturb each other. */
export default function setUp() {
  const chromium = findChromium();
  if (chromium) process.env.CHROMIUM = chromium;
}
