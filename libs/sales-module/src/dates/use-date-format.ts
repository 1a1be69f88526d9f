import dayjs from 'dayjs';
import { comparableDays, sameDates } from './periods';

/** The compared periods and how a day is written, for other apps. */
export const useDateFormat = () => ({
  useDayOfMonth: comparableDays,
  useDateOfMonth: sameDates,
  convertDate: (date?: string) => (date ? dayjs(date).format('DD/MM/YYYY') : date),
});
