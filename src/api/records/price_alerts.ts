import type {
  PriceMovementAlertNotificationStatus,
  PriceMovementAlertNotificationType,
  PriceMovementConditionType,
} from '../enums/price_alerts';

type Condition = {
  /** A price, or a percentage for relative conditions. */
  value: number;
  type: PriceMovementConditionType;
};

/** How and how often the user is notified. */
export type AlertNotification = {
  emailNotification: boolean;
  smsNotification: boolean;
  type: PriceMovementAlertNotificationType;
};

export type PriceMovementAlertRequest = AlertNotification & {
  /** Symbols of both products without a separator: "BTCCAD". */
  instrumentSymbol: string;
  condition: Condition;
};

export type PriceMovementAlert = Partial<AlertNotification> & {
  _id: string;
  instrumentSymbol: string;
  condition: Condition;
  status: PriceMovementAlertNotificationStatus;
  /** Time at which the alert was created, or empty if unknown. */
  createdAt: string;
};
