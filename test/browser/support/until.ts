const PATIENCE_MS = 30_000;

/** Waits for what no person sees, and says what it was when it doesn't come. */
export async function until(isSo: () => unknown) {
  const end = Date.now() + PATIENCE_MS;
  while (!(await isSo())) {
    if (Date.now() > end) throw new Error(`Not so after ${PATIENCE_MS / 1000} s: ${isSo}`);
    await new Promise((done) => setTimeout(done, 50));
  }
}
