import { type ReadFrom, UnknownOutcomeError, useFetch } from '@mobile/feature-kit';
import { normalizeSearch } from '@mobile/platform';
import { useEffect, useMemo, useState } from 'react';
import { isLongEnough, parseTicketNumber, searchTickets } from '../tickets/search-tickets';
import type { ITicketSummary } from '../tickets/ticket-records';
import * as service from '../tickets/ticket-service';

/** From the last key to the request. */
const DEBOUNCE_MS = 2000;

const NO_TICKETS: ITicketSummary[] = [];

/** Gives the ticket, or none if the service doesn't know it. Raises when it gives no answer. */
async function fetchTicket(readFrom: ReadFrom, number: number): Promise<ITicketSummary[]> {
  try {
    return [await readFrom(service).getZDLTicketNumber(number)];
  } catch (error) {
    if (error instanceof UnknownOutcomeError) throw error;
    console.error('Erro ao buscar Tickets:', (error as Error).message);
    return [];
  }
}

/**
 * Searches the loaded tickets for a term. When it is a number that none of them has, the service is asked for it.
 */
export function useTicketSearch(
  typed: string,
  { tickets, rowsWithoutTerm }: Record<'tickets' | 'rowsWithoutTerm', ITicketSummary[]>,
) {
  const term = normalizeSearch(typed);
  const matches = useMemo(
    () => (term ? searchTickets(tickets, term) : rowsWithoutTerm),
    [tickets, term, rowsWithoutTerm],
  );
  const needsLookup = matches.length === 0 && isLongEnough(term);
  /** What the service is asked for, once the user has stopped typing. */
  const [askedTerm, setAskedTerm] = useState<string>();
  useEffect(() => {
    if (!needsLookup) return;
    const timer = setTimeout(() => setAskedTerm(term), DEBOUNCE_MS);
    return () => {
      clearTimeout(timer);
      setAskedTerm(undefined);
    };
  }, [needsLookup, term]);
  const lookup = useFetch({
    queryKey: ['ticket', term],
    enabled: needsLookup && askedTerm === term,
    async queryFn({ readFrom }) {
      const number = parseTicketNumber(term);
      return number === undefined ? [] : fetchTicket(readFrom, number);
    },
  });

  const foundByService = lookup.hasFailed ? NO_TICKETS : lookup.data;
  const found = needsLookup ? foundByService : matches;
  // Until the service is asked, the rows stay as they were.
  const [lastRows, setLastRows] = useState(matches);
  if (found && found !== lastRows) setLastRows(found);
  return {
    rows: found ?? lastRows,
    isLookingUp: lookup.isLoading,
    isNotFound: lookup.data?.length === 0,
    hasFailed: lookup.hasFailed,
    retry: lookup.refetch,
  };
}

export type TicketSearch = ReturnType<typeof useTicketSearch>;
