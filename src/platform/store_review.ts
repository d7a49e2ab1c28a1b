import * as StoreReview from 'expo-store-review';
import { quietly } from './quietly';

/** Returns true if the phone can ask the user for an app store review without leaving the app. */
export const canAskForReview = (): Promise<boolean> => quietly(() => StoreReview.isAvailableAsync(), false);

export const askForReview = (): Promise<void> => quietly(() => StoreReview.requestReview(), undefined);
