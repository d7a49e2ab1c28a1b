import { AndroidHaptics, ImpactFeedbackStyle, impactAsync, performAndroidHapticsAsync } from 'expo-haptics';
import { platformOS } from './os';
import { quietly } from './quietly';

/** A light tap under the finger. Android's form heeds the phone's own setting for it. */
export const tapLightly = (): Promise<void> =>
  quietly(
    () =>
      platformOS.isAndroid
        ? performAndroidHapticsAsync(AndroidHaptics.Virtual_Key)
        : impactAsync(ImpactFeedbackStyle.Light),
    undefined,
  );
