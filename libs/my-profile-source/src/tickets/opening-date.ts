/** The request system writes "DD-MM-YYYY HH:mm:ss". */
export const convertDateToBr = (opened: string): string => opened.slice(0, 10).split('-').join('/');

export const convertDateToBrHour = (opened: string): string =>
  (opened.split(' ')[1] ?? '').split(':').slice(0, 2).join(':');

export function openingDate(opened?: string): string {
  if (!opened) return '';
  const time = convertDateToBrHour(opened);
  return time ? `${convertDateToBr(opened)} às ${time}` : convertDateToBr(opened);
}
