import { AndroidHaptics, ImpactFeedbackStyle, impactAsync, performAndroidHapticsAsync } from 'expo-haptics';
import { platformOS } from './os';
import { quietly } from './quietly';

/** Plays a light haptic tap. On Android, plays it only if touch feedback is enabled in the phone's settings. */
export const tapLightly = (): Promise<void> =>
  quietly(
    () =>
      platformOS.isAndroid
        ? performAndroidHapticsAsync(AndroidHaptics.Virtual_Key)
        : impactAsync(ImpactFeedbackStyle.Light),
    undefined,
  );
