import { i18n } from '@/translations';

/** What a record tells, as a person reads it; a dash where it tells nothing. */
export const orDash = <Told extends string | number>(
  told: Told | undefined,
  written: (told: Told) => string = String,
): string => (told === undefined || told === '' ? i18n.t('common:none') : written(told));
