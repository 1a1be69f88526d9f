import type { ITicketSummary } from './ticket-records';

/** From so many characters on, the service is asked for what the list doesn't hold. */
const SHORTEST_ASKED = 6;

/** By number or title, whatever the status. */
export function searchTickets(tickets: ITicketSummary[], term: string): ITicketSummary[] {
  const sought = term.toLowerCase();
  return tickets.filter(
    ({ ticketNumber, title }) =>
      String(ticketNumber ?? '').includes(term) || title?.toLowerCase().includes(sought),
  );
}

export const isWorthAsking = (term: string): boolean => term.length >= SHORTEST_ASKED;

/** The number that a search term is, if it is one. */
export const numberIn = (term: string): number | undefined =>
  /^\d+$/.test(term.trim()) ? Number(term) : undefined;
