import { reaction } from 'mobx';
import type { AppStore } from '@/stores/app_store';
import type { LostReply } from '@/stores/lost_replies';
import { followLostConversion } from './conversion/lost_conversion';
import { followLostTicket } from './funds/lost_ticket';
import { followLostOrder } from './orders/lost_order';

function follow(appStore: AppStore, lost: LostReply): Promise<unknown> {
  if (lost.kind === 'order') return followLostOrder(appStore, lost, true);
  if (lost.kind === 'withdrawal') return followLostTicket(appStore, lost, true);
  return followLostConversion(appStore, lost, true);
}

/**
 * Looks up what an earlier session of the active account has left without an answer, and tells the person. Gives back
 * the release.
 */
export const followLostReplies = (appStore: AppStore): (() => void) =>
  reaction(
    () => {
      const { authStore, lostReplies, userStore } = appStore;
      const canAsk = authStore.isAuthorized && authStore.isSocketSessionConnected;
      return canAsk ? lostReplies.leftOf(userStore.accountId) : [];
    },
    (left) => {
      for (const lost of left) void follow(appStore, lost);
    },
    { fireImmediately: true },
  );
