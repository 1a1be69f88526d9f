import type { ITicketEvent } from './ticket-records';

const MAX_EVENTS = 100;

/** The titles of events, by the service's word for their type. */
const labels: Record<string, string> = {
  change_status: 'Mudança de estado',
  comment: 'Comentário',
  resolution_time: 'Tempo Solução',
  complete_survey: 'O ticket foi fechado',
  change_substatus: 'Mudança de Subestado',
  resolved_ticket: 'Ticket Solucionado',
  assign: 'Especialista Atribuído',
  derivated: 'Transferência',
  file: 'Arquivo removido', // the event names the file that was taken off the ticket
  update_ticket: 'Mudança de descrição',
};

/** Gives the title of an event, in spite of its name. An unknown type stays as it was sent. */
export function validateTypeComment(type = ''): string {
  const key = type.toLowerCase().trim();
  return Object.hasOwn(labels, key) ? (labels[key] as string) : type;
}

const newestFirst = (a: ITicketEvent, b: ITicketEvent) =>
  (Date.parse(b.date ?? '') || 0) - (Date.parse(a.date ?? '') || 0);

/** The events that the user may see, with their titles, newest first. */
export const getShownEvents = (events: ITicketEvent[]): ITicketEvent[] =>
  events
    .filter(({ isResolversOnly }) => isResolversOnly !== true)
    .map((event) => ({ ...event, type: validateTypeComment(event.type) }))
    .sort(newestFirst)
    .slice(0, MAX_EVENTS);
