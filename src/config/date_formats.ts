/** Patterns for formatting dates and times. */
export const DATE_FORMATS = {
  ORDER_DETAILS_DATE_FORMAT: 'DD MMM YYYY, hh:mm A',
  /**
   * Format of the date in the names of recurring purchases. The back end stores these names, and the app recognises
   * them by this format.
   */
  TRADE: 'MM-DD-YYYY hh:mm:ss',
  TRADE_ITEM: 'MM-DD-YYYY HH:mm:ss',
  SERVER_DATE_FORMAT: 'YYYY-MM-DD',
  SERVER_TIME_FORMAT: 'HH:mm',
  SERVER_TIME_SECONDS_FORMAT: 'HH:mm:ss',
  ORDER_TIME: 'MM/DD/YY, hh:mm A',
  ORDER_TIME_ITEM: 'MM/DD/YY HH:mm',
  AUDIO_FORMAT: 'YYYYMMDDHHmm',
  DAY_MONTH_YEAR: 'MMMM DD, YYYY',
  DAY_NAME_FORMAT: 'DD dddd',
  DAY_NAME_DD: 'dd',
  WEEK_DAY: 'dddd',
  MONTH_LABEL: 'MMMM',
  MONTH_TITLE_DAY: 'D',
  TIME_PICKER: 'hh:mm A',
} as const;
