import * as StoreReview from 'expo-store-review';
import { quietly } from './quietly';

/** Returns true if the phone's app store can ask for a review inside the app. */
export const canAskForReview = (): Promise<boolean> => quietly(() => StoreReview.isAvailableAsync(), false);

export const askForReview = (): Promise<void> => quietly(() => StoreReview.requestReview(), undefined);
