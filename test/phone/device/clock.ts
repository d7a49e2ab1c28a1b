const TIMEOUT_MS = 30_000;

type Timer = { due: number; call: () => void };

/**
 * Creates the phone's clock. It advances only when a test asks for it, and only after all pending work is done. Tests
 * therefore don't have to wait, and a slow machine doesn't change their results.
 */
export function makeClock() {
  const startTime = Date.now();
  let time = 1000;
  let timers = 0;
  const waiting = new Map<number, Timer>();
  /**
   * Function calls that are due immediately, and requests whose responses haven't arrived yet. The phone's clock stands
   * still until there are none left.
   */
  const pending = new Set<object>();

  function schedule(ms: number, call: () => void): number {
    waiting.set(++timers, { due: time + Math.max(1, ms || 0), call });
    return timers;
  }
  /** Runs a function after the current one has finished. */
  function defer(call: () => void) {
    pending.add(call);
    setImmediate(() => {
      pending.delete(call);
      call();
    });
  }

  async function settle() {
    const end = Date.now() + TIMEOUT_MS;
    do {
      await new Promise((done) => setImmediate(done));
      if (Date.now() > end)
        throw new Error(
          `Still pending after ${TIMEOUT_MS / 1000} s: ${[...pending].map((one) => JSON.stringify(one))}`,
        );
    } while (pending.size);
  }
  const findNextTimer = () => {
    let first: [number, Timer] | undefined;
    for (const one of waiting) if (!first || one[1].due < first[1].due) first = one;
    return first;
  };
  async function advance(ms: number) {
    const end = time + ms;
    await settle();
    for (let first = findNextTimer(); first && first[1].due <= end; first = findNextTimer()) {
      const [id, { due, call }] = first;
      waiting.delete(id);
      time = due;
      call();
      await settle();
    }
    time = end;
  }

  return {
    /** Returns the time in ms since the phone was turned on. */
    now: () => time,
    date: () => startTime + time,
    schedule,
    cancel: (id?: number) => void waiting.delete(id as number),
    defer,
    pending,
    advance,
    stop: () => waiting.clear(),
  };
}
