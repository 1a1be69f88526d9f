/** The app's own word for each status, by the service's word. Two of these mean the same status. */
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

/** In the order in which a ticket passes them. */
export const STATUS_ORDER = ['open', 'no_curso', 'resuelto', 'cerrado'];

const lookUp = (table: Record<string, string>, status: string) => {
  const key = status.toLowerCase().trim();
  return Object.hasOwn(table, key) ? (table[key] as string) : status;
};

/** The app's word for a status of the service. An unknown one stays as it was sent. */
export const getValStatus = (status: string): string => lookUp(statuses, status);
/** The text of a status. An unknown one stays as it was sent. */
export const translateStatus = (status = ''): string => lookUp(labels, status);

/** 0 if the value isn't in the list. */
export const getPositionInList = (value: string, list: string[]): number =>
  Math.max(0, list.indexOf(value));

/** Nobody comments on such a ticket any more. */
export const isOver = (status?: string): boolean => status === 'resuelto' || status === 'cerrado';
