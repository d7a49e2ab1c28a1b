import { reaction } from 'mobx';
import type { AppStore } from '@/stores/app_store';
import type { LostReply } from '@/stores/lost_replies';
import { lookUpLostConversion } from './conversion/lost_conversion';
import { lookUpLostTicket } from './funds/lost_ticket';
import { lookUpLostOrder } from './orders/lost_order';

function lookUp(appStore: AppStore, lost: LostReply): Promise<unknown> {
  if (lost.kind === 'order') return lookUpLostOrder(appStore, lost, true);
  if (lost.kind === 'withdrawal') return lookUpLostTicket(appStore, lost, true);
  return lookUpLostConversion(appStore, lost, true);
}

/**
 * Whenever the engine is connected, looks up the active account's requests whose replies were lost, and shows their
 * outcomes. Returns a function that stops the lookups.
 */
export const lookUpLostReplies = (appStore: AppStore): (() => void) =>
  reaction(
    () => {
      const { authStore, lostReplies, userStore } = appStore;
      const isConnected = authStore.isAuthorized && authStore.isSocketSessionConnected;
      return isConnected ? lostReplies.getUnclaimed(userStore.accountId) : [];
    },
    (unclaimed) => {
      for (const lost of unclaimed) void lookUp(appStore, lost);
    },
    { fireImmediately: true },
  );
