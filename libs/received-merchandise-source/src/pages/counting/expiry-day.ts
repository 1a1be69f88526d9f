import dayjs from 'dayjs';

/** "YYYYMMDD", as the ERP writes days; empty without one. */
export const erpDay = (day?: Date): string => (day ? dayjs(day).format('YYYYMMDD') : '');

export const dayOf = (day: string): Date | undefined => (day ? dayjs(day).toDate() : undefined);

/** Such a day as users read it. */
export const dayText = (day = ''): string =>
  day.length === 8 ? `${day.slice(6)}/${day.slice(4, 6)}/${day.slice(0, 4)}` : 'dd/mm/aaaa';
