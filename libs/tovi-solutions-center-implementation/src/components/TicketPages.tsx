import { InfiniteList } from '@mobile/feature-kit';
import { useState } from 'react';
import type { ITicketSummary } from '../tickets/ticket-records';
import { TicketRows } from './TicketRows';

/** So many more are shown whenever the user comes to the end of the list. */
const PAGE_SIZE = 10;

/** The tickets of one tab. */
export function TicketPages({ tickets }: { tickets: ITicketSummary[] }) {
  const [pages, setPages] = useState(1);
  const shown = tickets.slice(0, pages * PAGE_SIZE);
  return (
    <InfiniteList
      hasMore={shown.length === pages * PAGE_SIZE}
      loadMore={async () => {
        setPages(pages + 1);
        return true; // nothing is fetched, so nothing can fail
      }}
    >
      <TicketRows tickets={shown} />
    </InfiniteList>
  );
}
