import type { AnyText } from '@/translations';

export enum NotificationType {
  successful = 0,
  unsuccessful = 1,
  hidden = 2,
}

/** The banner at the top of the screen; a tap on it runs the callback. */
export type TopNotificationData = {
  type: NotificationType;
  messageKey: AnyText;
  callback?: () => void;
};
