import type { AnyText } from '@/translations';

export enum NotificationType {
  successful = 0,
  unsuccessful = 1,
  hidden = 2,
}

/** Banner at the top of the screen. Tapping it calls `callback`. */
export type TopNotificationData = {
  type: NotificationType;
  messageKey: AnyText;
  callback?: () => void;
};
