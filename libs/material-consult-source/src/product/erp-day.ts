/** The ERP writes a day as "YYYYMMDD", and a missing one as zeros. */
export const isErpDay = (day?: string): day is string => Boolean(day) && day !== '00000000';

export const erpDayText = (day: string): string =>
  `${day.slice(6, 8)}/${day.slice(4, 6)}/${day.slice(0, 4)}`;
