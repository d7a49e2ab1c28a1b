import { i18n } from '@/translations';

/** Formats a value. Returns a dash if the value is missing. */
export const orDash = <Value extends string | number>(
  value: Value | undefined,
  format: (value: Value) => string = String,
): string => (value === undefined || value === '' ? i18n.t('common:none') : format(value));
