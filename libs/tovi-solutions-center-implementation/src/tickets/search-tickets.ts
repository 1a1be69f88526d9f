import { searchRows } from '@mobile/platform';
import type { ITicketSummary } from './ticket-records';

/** The service is asked only for terms of at least so many characters. */
const MIN_LOOKUP_LENGTH = 6;

const getSearchTexts = ({ ticketNumber, title }: ITicketSummary) => [ticketNumber, title];

/** Finds tickets by number or title, whatever their status. */
export const searchTickets = (tickets: ITicketSummary[], term: string) =>
  searchRows(tickets, term, getSearchTexts);

export const isLongEnough = (term: string): boolean => term.length >= MIN_LOOKUP_LENGTH;

export const parseTicketNumber = (term: string): number | undefined =>
  /^\d+$/.test(term) ? Number(term) : undefined;
