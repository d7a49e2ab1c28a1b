import type {
  PriceMovementAlertNotificationStatus,
  PriceMovementAlertNotificationType,
  PriceMovementConditionType,
} from '../enums/price_alerts';

type Condition = {
  /** The price that triggers the alert. For relative conditions, the price change in percent. */
  value: number;
  type: PriceMovementConditionType;
};

/** Whether the user is notified by email or text message, and how often. */
export type AlertNotification = {
  emailNotification: boolean;
  smsNotification: boolean;
  type: PriceMovementAlertNotificationType;
};

export type PriceMovementAlertRequest = AlertNotification & {
  /** Symbols of the instrument's two products without a separator, for example "BTCCAD". */
  instrumentSymbol: string;
  condition: Condition;
};

export type PriceMovementAlert = Partial<AlertNotification> & {
  _id: string;
  instrumentSymbol: string;
  condition: Condition;
  status: PriceMovementAlertNotificationStatus;
  /** Time at which the user created the alert. Empty if the time is unknown. */
  createdAt: string;
};
