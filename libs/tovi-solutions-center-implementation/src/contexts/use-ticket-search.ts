import { fetchOnce } from '@mobile/feature-kit';
import { normalizeSearch } from '@mobile/platform';
import { useEffect, useMemo, useState } from 'react';
import { isWorthAsking, numberIn, searchTickets } from '../tickets/search-tickets';
import type { ITicketSummary } from '../tickets/ticket-records';
import * as service from '../tickets/ticket-service';

/** The service is asked once the user has typed nothing for so many milliseconds, not at every digit. */
const DEBOUNCE_MS = 2000;

/** What the service said of a number. */
interface Answer {
  term: string;
  /** The ticket, or none; missing while the service is asked. */
  rows?: ITicketSummary[];
}

async function ask(number: number): Promise<ITicketSummary[]> {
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
 * @param unsought what is shown while there is no term
 */
export function useTicketSearch(
  tickets: ITicketSummary[],
  typed: string,
  unsought: ITicketSummary[],
) {
  const term = normalizeSearch(typed);
  const matches = useMemo(
    () => (term ? searchTickets(tickets, term) : unsought),
    [tickets, term, unsought],
  );
  const [answer, setAnswer] = useState<Answer>();
  // An answer counts until something else is typed. If the user then types the same number again, the service is asked
  // again: the line may have failed.
  if (answer && answer.term !== term) setAnswer(undefined);
  const asks = matches.length === 0 && isWorthAsking(term);
  const found = asks ? answer?.rows : matches;
  // Until the service is asked, the rows stay as they were.
  const [last, setLast] = useState(matches);
  if (found && found !== last) setLast(found);

  useEffect(() => {
    if (!asks) return;
    let isWanted = true;
    const timer = setTimeout(async () => {
      setAnswer({ term });
      const number = numberIn(term);
      const rows = number === undefined ? [] : await ask(number);
      if (isWanted) setAnswer({ term, rows });
    }, DEBOUNCE_MS);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [asks, term]);

  return {
    rows: found ?? last,
    isAsking: asks && answer !== undefined && !answer.rows,
    isMissing: asks && answer?.rows?.length === 0,
  };
}
