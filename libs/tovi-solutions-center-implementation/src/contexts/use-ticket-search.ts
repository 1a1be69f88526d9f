import { withOverlay } from '@mobile/feature-kit';
import { useEffect, useMemo, useState } from 'react';
import { isWorthAsking, numberIn, searchTickets } from '../tickets/search-tickets';
import type { ITicketSummary } from '../tickets/ticket-records';
import { getZDLTicketNumber } from '../tickets/ticket-service';

/** Rather than for every digit, the service is asked for the number that the user has ended with. */
const PAUSE = 2000;

interface Answer {
  term: string;
  ticket?: ITicketSummary;
}

async function ask(number: number): Promise<ITicketSummary | undefined> {
  try {
    const ticket = await withOverlay('Buscando....', () => getZDLTicketNumber(number));
    return ticket.ticketNumber ? ticket : undefined;
  } catch (error) {
    console.error('Erro ao buscar Tickets:', (error as Error).message);
    return undefined;
  }
}

/** Finds a term among the loaded tickets, and a number that they lack at the service. */
export function useTicketSearch(tickets: ITicketSummary[], term: string) {
  const matches = useMemo(() => searchTickets(tickets, term), [tickets, term]);
  const [answer, setAnswer] = useState<Answer>();
  const asks = matches.length === 0 && isWorthAsking(term);
  const isAnswered = answer?.term === term;
  // While the service is asked, the rows stay as they were.
  const [last, setLast] = useState(matches);
  if (!asks && last !== matches) setLast(matches);

  useEffect(() => {
    if (!asks || isAnswered) return;
    let isWanted = true;
    const timer = setTimeout(async () => {
      const number = numberIn(term);
      const ticket = number === undefined ? undefined : await ask(number);
      if (isWanted) setAnswer({ term, ticket });
    }, PAUSE);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [asks, isAnswered, term]);

  if (!asks) return { rows: matches, isMissing: false };
  if (!isAnswered) return { rows: last, isMissing: false };
  return { rows: answer.ticket ? [answer.ticket] : [], isMissing: !answer.ticket };
}
