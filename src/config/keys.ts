/** Keys under which the app stores data on the device, for use at its next start. */
export const STORAGE_CONFIG = {
  CONFIGS: 'configs',
  ORIGINAL_HASH_CONFIGS: 'original_hash_configs',
  IS_UNDER_MAINTENANCE: 'is_under_maintenance',
} as const;

/** Names of the remote flags that turn features on and off. A missing flag counts as off. */
export const FIREBASE_CONFIG = {
  PORTFOLIO: 'portfolio',
  IS_AVERAGE_PRICE: 'isAveragePrice',
  IS_CONVERTING_ENABLED: 'isConvertingEnabled',
  IS_UNDER_MAINTENANCE: 'isUnderMaintenance',
  IS_NEW_ADVANCED_TRADING: 'isNewAdvancedTrading',
} as const;

/** Names of the tags that the app adds to error reports. */
export const LOGGER_CONFIG = { WITHDRAW_FIAT_ACTION: 'WithdrawFiatAction' } as const;
