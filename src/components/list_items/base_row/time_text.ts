import dayjs from 'dayjs';
import { DATE_FORMATS } from '@/config/date_formats';
import { orDash } from '@/utils/or_dash';

/** Formats a time for a list row, in the phone's time zone. Returns a dash if the time is missing. */
export const timeText = (time?: number | string | null, format: string = DATE_FORMATS.ORDER_TIME_ITEM) =>
  orDash(time || '', (known) => dayjs(known).format(format));
