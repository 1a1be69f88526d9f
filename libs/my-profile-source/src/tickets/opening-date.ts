// The ticket system writes "DD-MM-YYYY HH:mm:ss".

/** "DD/MM/YYYY" */
export const convertDateToBr = (opened: string): string => opened.slice(0, 10).split('-').join('/');

/** "HH:mm" */
export const convertDateToBrHour = (opened: string): string =>
  (opened.split(' ')[1] ?? '').split(':').slice(0, 2).join(':');

/** "DD/MM/YYYY às HH:mm" */
export function openingDate(opened?: string): string {
  if (!opened) return '';
  const time = convertDateToBrHour(opened);
  return time ? `${convertDateToBr(opened)} às ${time}` : convertDateToBr(opened);
}
