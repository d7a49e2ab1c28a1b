import type { AppStore } from '@/stores/app_store';
import { within } from '@/utils/within';
import { underCover } from '../requests/under_cover';

/** Nobody is kept longer from the app. */
const COVER_MS = 3000;

/** Takes no touch until the engine has answered. */
export async function coverUntil(appStore: AppStore, answered: Promise<unknown>): Promise<void> {
  const isOver = within(COVER_MS, answered).catch(() => undefined); // a refusal is an answer
  await underCover(appStore, () => isOver, { isUnseen: true });
}
