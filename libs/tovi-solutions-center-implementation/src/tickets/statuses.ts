/** What the service calls a status, and what the app does. */
const statuses: Record<string, string> = {
  open: 'open',
  'no curso': 'no_curso',
  in_progress: 'no_curso',
  resolved: 'resuelto',
  closed: 'cerrado',
};

const labels: Record<string, string> = {
  open: 'Aberto',
  no_curso: 'Em Curso',
  cerrado: 'Fechado',
  resuelto: 'Resolvido',
};

/** The way of a ticket. */
export const STATUS_ORDER = ['open', 'no_curso', 'resuelto', 'cerrado'];

const lookUp = (table: Record<string, string>, status: string) => {
  const key = status.toLowerCase().trim();
  return Object.hasOwn(table, key) ? (table[key] as string) : status;
};

/** A status that nobody has heard of stays as it was sent. */
export const getValStatus = (status: string): string => lookUp(statuses, status);
export const translateStatus = (status = ''): string => lookUp(labels, status);

/** The first one for whatever is none of them. */
export const getPositionInList = (value: string, list: string[]): number =>
  Math.max(0, list.indexOf(value));

/** Nobody comments on what is done. */
export const isOver = (status?: string): boolean => status === 'resuelto' || status === 'cerrado';
