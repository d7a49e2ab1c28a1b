const MAX_TURNS = 1_000_000;

/** Runs the event loop until a condition is met, even with fake timers. Fails after a million turns. */
export async function waitUntil(condition: () => unknown) {
  for (let turns = 0; !condition(); turns++) {
    if (turns > MAX_TURNS) throw new Error(`Condition was never met: ${condition}`);
    await new Promise(setImmediate);
  }
}
