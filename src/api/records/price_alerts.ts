import type {
  PriceMovementAlertNotificationStatus,
  PriceMovementAlertNotificationType,
  PriceMovementConditionType,
} from '../enums/price_alerts';

type Condition = {
  /** A price, or a percentage for the moving conditions. */
  value: number;
  type: PriceMovementConditionType;
};

/** How the person is told, and how often. */
export type AlertNotification = {
  emailNotification: boolean;
  smsNotification: boolean;
  type: PriceMovementAlertNotificationType;
};

export type PriceMovementAlertRequest = AlertNotification & {
  /** The two products' symbols without a separator: "BTCCAD". */
  instrumentSymbol: string;
  condition: Condition;
};

export type PriceMovementAlert = Partial<AlertNotification> & {
  _id: string;
  instrumentSymbol: string;
  condition: Condition;
  status: PriceMovementAlertNotificationStatus;
  /** Empty for an unknown time. */
  createdAt: string;
};
