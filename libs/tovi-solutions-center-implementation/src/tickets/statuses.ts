/** The app's own word for each status, by the service's word. Two words of the service mean the same status. */
const statuses: Record<string, string> = {
  open: 'open',
  'no curso': 'no_curso',
  in_progress: 'no_curso',
  resolved: 'resuelto',
  closed: 'cerrado',
};

/** The text of each status. */
const labels: Record<string, string> = {
  open: 'Aberto',
  no_curso: 'Em Curso',
  cerrado: 'Fechado',
  resuelto: 'Resolvido',
};

/** The statuses in the order in which a ticket passes them. */
export const STATUS_ORDER = ['open', 'no_curso', 'resuelto', 'cerrado'];

const lookUp = (table: Record<string, string>, status: string) => {
  const key = status.toLowerCase().trim();
  return Object.hasOwn(table, key) ? (table[key] as string) : status;
};

/** The app's word for a status of the service. An unknown one stays as it was sent. */
export const getValStatus = (status: string): string => lookUp(statuses, status);
/** The text of a status. An unknown one stays as it was sent. */
export const translateStatus = (status = ''): string => lookUp(labels, status);

/** The place of a value in a list; 0 if it isn't in there. */
export const getPositionInList = (value: string, list: string[]): number =>
  Math.max(0, list.indexOf(value));

/** Whether a ticket is done. Nobody comments on it any more. */
export const isOver = (status?: string): boolean => status === 'resuelto' || status === 'cerrado';
