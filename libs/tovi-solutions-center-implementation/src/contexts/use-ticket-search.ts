import { fetchOnce } from '@mobile/feature-kit';
import { normalizeSearch } from '@mobile/platform';
import { useEffect, useMemo, useState } from 'react';
import { isLongEnough, parseTicketNumber, searchTickets } from '../tickets/search-tickets';
import type { ITicketSummary } from '../tickets/ticket-records';
import * as service from '../tickets/ticket-service';

/** From the last key to the request. */
const DEBOUNCE_MS = 2000;

interface Lookup {
  term: string;
  /** The ticket, or none; undefined while the request runs. */
  rows?: ITicketSummary[];
}

async function fetchTicket(number: number): Promise<ITicketSummary[]> {
  try {
    return [
      await fetchOnce({ because: 'A search for the same number asks again' }, (readFrom) =>
        readFrom(service).getZDLTicketNumber(number),
      ),
    ];
  } catch (error) {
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
  const [lookup, setLookup] = useState<Lookup>();
  // An answer counts until something else is typed. For the same number, typed again, the service is asked again: the
  // connection may have failed.
  if (lookup && lookup.term !== term) setLookup(undefined);
  const needsLookup = matches.length === 0 && isLongEnough(term);
  const found = needsLookup ? lookup?.rows : matches;
  // Until the service is asked, the rows stay as they were.
  const [lastRows, setLastRows] = useState(matches);
  if (found && found !== lastRows) setLastRows(found);

  useEffect(() => {
    if (!needsLookup) return;
    let isCurrent = true;
    const timer = setTimeout(async () => {
      setLookup({ term });
      const number = parseTicketNumber(term);
      const rows = number === undefined ? [] : await fetchTicket(number);
      if (isCurrent) setLookup({ term, rows });
    }, DEBOUNCE_MS);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [needsLookup, term]);

  return {
    rows: found ?? lastRows,
    isLookingUp: needsLookup && lookup !== undefined && !lookup.rows,
    isNotFound: needsLookup && lookup?.rows?.length === 0,
  };
}
