import dayjs from 'dayjs';

/** "YYYYMMDD", as the ERP writes days; empty without one. */
export const erpDay = (day?: Date): string => (day ? dayjs(day).format('YYYYMMDD') : '');

export const dayOf = (day: string): Date | undefined => (day ? dayjs(day).toDate() : undefined);
