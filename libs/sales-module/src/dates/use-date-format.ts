import dayjs from 'dayjs';
import { sameDates, sameWeekdays } from './periods';

/** The compared periods and how a day is written, for other apps. In spite of their names, none of these is a hook. */
export const useDateFormat = () => ({
  useDayOfMonth: sameWeekdays,
  useDateOfMonth: sameDates,
  convertDate: (date?: string) => (date ? dayjs(date).format('DD/MM/YYYY') : date),
});
