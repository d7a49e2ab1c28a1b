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

export type PriceMovementAlertRequest = {
  emailNotification: boolean;
  smsNotification: boolean;
  /** The two products' symbols without a separator: "BTCCAD". */
  instrumentSymbol: string;
  condition: Condition;
  type: PriceMovementAlertNotificationType;
};

export type PriceMovementAlert = {
  _id: string;
  instrumentSymbol: string;
  condition: Condition;
  status: PriceMovementAlertNotificationStatus;
  createdAt: string;
};
