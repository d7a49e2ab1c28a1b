const TIMEOUT_MS = 30_000;

/** Waits for something that can't be seen on the page, such as a request. */
export async function waitUntil(condition: () => unknown) {
  const end = Date.now() + TIMEOUT_MS;
  while (!(await condition())) {
    if (Date.now() > end) throw new Error(`Timed out after ${TIMEOUT_MS / 1000} s: ${condition}`);
    await new Promise((done) => setTimeout(done, 50));
  }
}
