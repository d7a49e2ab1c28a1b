import dayjs from 'dayjs';
import { DATE_FORMATS } from '@/config/date_formats';
import { orDash } from '@/utils/or_dash';

/** A time as rows show it, in the phone's time zone; a dash for a missing one. */
export const timeText = (time?: number | string | null, format: string = DATE_FORMATS.ORDER_TIME_ITEM) =>
  orDash(time || '', (known) => dayjs(known).format(format));
