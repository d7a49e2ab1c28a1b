import type { AppStore } from '@/stores/app_store';
import { underCover } from '../under_cover';

/** Nobody is kept longer from the app. */
const COVER_MS = 3000;

/** Takes no touch until the engine has answered. */
export async function coverUntil(appStore: AppStore, answered: Promise<unknown>): Promise<void> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise((resolve) => {
    timer = setTimeout(resolve, COVER_MS);
  });
  const isOver = Promise.race([answered, late]).catch(() => undefined); // a refusal is an answer
  await underCover(appStore, () => isOver, { isUnseen: true });
  clearTimeout(timer);
}
