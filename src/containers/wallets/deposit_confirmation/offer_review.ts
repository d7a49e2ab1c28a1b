import dayjs from 'dayjs';
import { canAskForReview } from '@/platform/store_review';
import type { UserStore } from '@/stores/user_store';
import { askForOpinion } from '../wallets/use_review_prompt';
import { getReviewStep } from './review_step';

/** Asks users for a review of the app when they have made three deposits within a month. */
export async function offerReviewAfterDeposits(userStore: UserStore) {
  if (!(await canAskForReview())) return;
  const step = getReviewStep(userStore.depositsCount, userStore.firstDepositDateReview);
  if (step === 'begin') {
    userStore.setFirstDepositDateReview(dayjs().format());
    userStore.setDepositCount(1);
  } else if (step === 'ask') {
    userStore.setDepositCount(0);
    askForOpinion(userStore);
  }
}
