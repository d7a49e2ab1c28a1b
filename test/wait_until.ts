const MAX_TURNS = 1_000_000;

/**
 * Runs the event loop until a condition is true. Works with fake timers, too. Fails after a million turns of the loop.
 */
export async function waitUntil(condition: () => unknown) {
  for (let turns = 0; !condition(); turns++) {
    if (turns > MAX_TURNS) throw new Error(`Condition was never met: ${condition}`);
    await new Promise(setImmediate);
  }
}
