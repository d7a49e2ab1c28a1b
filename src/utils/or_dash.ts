import { i18n } from '@/translations';

/** Formats a value, or returns a dash if it is missing. */
export const orDash = <Value extends string | number>(
  value: Value | undefined,
  format: (value: Value) => string = String,
): string => (value === undefined || value === '' ? i18n.t('common:none') : format(value));
