import dayjs from 'dayjs';
import { DATE_FORMATS } from '@/config/date_formats';

/** A time as rows show it, in the phone's time zone; nothing for a missing one. */
export const timeText = (time?: number | string | null, format: string = DATE_FORMATS.ORDER_TIME_ITEM) =>
  time ? dayjs(time).format(format) : '';
