import type { AppStore } from '@/stores/app_store';

/** Nobody is kept longer from the app. */
const COVER_MS = 3000;

let covers = 0;

/** Takes no touch until the engine has answered. Of several covers the last one is lifted last. */
export async function coverUntil({ utilsStore }: AppStore, answered: Promise<unknown>): Promise<void> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise((resolve) => {
    timer = setTimeout(resolve, COVER_MS);
  });
  covers += 1;
  const cover = covers;
  utilsStore.setIsAppBlocked(true);
  await Promise.race([answered, late]).catch(() => undefined); // a refusal is an answer
  clearTimeout(timer);
  if (cover === covers) utilsStore.setIsAppBlocked(false);
}
