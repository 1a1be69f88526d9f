import { searchRows } from '@mobile/platform';
import type { ITicketSummary } from './ticket-records';

/** The service is asked only for terms of at least so many characters. */
const SHORTEST_ASKED = 6;

const textsOf = ({ ticketNumber, title }: ITicketSummary) => [ticketNumber, title];

/** Finds tickets by number or title, whatever their status. */
export const searchTickets = (tickets: ITicketSummary[], term: string) =>
  searchRows(tickets, term, textsOf);

/** Whether a term is long enough to ask the service. */
export const isWorthAsking = (term: string): boolean => term.length >= SHORTEST_ASKED;

/** The number that a search term is, if it is one. */
export const numberIn = (term: string): number | undefined =>
  /^\d+$/.test(term) ? Number(term) : undefined;
