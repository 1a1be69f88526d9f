import { searchRows } from '@mobile/platform';
import type { ITicketSummary } from './ticket-records';

/** From so many characters on, the service is asked for what the list doesn't hold. */
const SHORTEST_ASKED = 6;

const textsOf = ({ ticketNumber, title }: ITicketSummary) => [ticketNumber, title];

/** By number or title, whatever the status. */
export const searchTickets = (tickets: ITicketSummary[], term: string) =>
  searchRows(tickets, term, textsOf);

export const isWorthAsking = (term: string): boolean => term.length >= SHORTEST_ASKED;

/** The number that a search term is, if it is one. */
export const numberIn = (term: string): number | undefined =>
  /^\d+$/.test(term) ? Number(term) : undefined;
