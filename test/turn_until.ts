const TURNS = 1_000_000;

/** Lets the event loop turn until it is so, also while timers are faked. In vain it fails, and doesn't turn for ever. */
export async function turnUntil(isSo: () => unknown) {
  for (let turns = 0; !isSo(); turns++) {
    if (turns > TURNS) throw new Error(`It never came: ${isSo}`);
    await new Promise(setImmediate);
  }
}
