import type { AppStore } from '@/stores/app_store';
import { within } from '@/utils/within';
import { withLoader } from '../requests/with_loader';

/** Maximum time in ms for which the screen stays blocked. */
const TIMEOUT_MS = 3000;

/** Blocks touches until a request has settled, but for a few seconds at most. */
export async function blockScreenUntil(appStore: AppStore, settled: Promise<unknown>): Promise<void> {
  const isOver = within(TIMEOUT_MS, settled).catch(() => undefined); // unblock the screen even after a failed request
  await withLoader(appStore, () => isOver, { isInvisible: true });
}
