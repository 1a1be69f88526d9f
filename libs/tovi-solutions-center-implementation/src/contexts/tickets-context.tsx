import { notify, useLazyFetch, useReadonlyContext } from '@mobile/feature-kit';
import { AuthClient, GoogleAnalytics } from '@mobile/ondra-br-common-components';
import { createContext, type ReactNode, useCallback, useEffect, useMemo, useState } from 'react';
import type { ITicketSummary } from '../tickets/ticket-records';
import * as tickets from '../tickets/ticket-service';
import { getUserAD } from '../tickets/user-login';

function useTicketsValue() {
  /** The tickets at the support desk ("ZDL"). Undefined before the first answer. */
  const [listZdl, setListZdl] = useState<ITicketSummary[]>();
  const [hasFailed, setHasFailed] = useState(false);
  /** Set while the page waits for a list. The first list is asked for at once. */
  const [isLoading, setLoading] = useState(true);
  const load = useLazyFetch(
    async ({ readFrom, isLatest, isBackground }, period?: Date[]): Promise<void> => {
      try {
        const found = await (period
          ? readFrom(tickets).getZDLDates(period)
          : readFrom(tickets).getZDL());
        if (!isLatest()) return;
        setListZdl(found);
        setHasFailed(false);
      } catch (error) {
        if (!isLatest()) return;
        if (isBackground) throw error; // ends the refresh, and the earlier tickets stay
        console.error('Erro ao buscar Tickets:', (error as Error).message);
        setHasFailed(true);
        notify('error', 'Erro ao buscar Tickets');
      }
      setLoading(false);
    },
  );
  /** Loads all tickets. The page shows the earlier ones until then. */
  const loadZDL = useCallback(() => load(), [load]);
  /** Loads the tickets of a period (its "data" are dates), or all. The page shows placeholders until then. */
  const loadByData = useCallback(
    (period?: Date[]) => {
      setLoading(true);
      return load(period);
    },
    [load],
  );
  const [userAD] = useState(() => getUserAD(AuthClient.get('ACCESS_TOKEN', '')));

  useEffect(() => {
    GoogleAnalytics.setLogEvent('SOLUTIONS_CENTER_OPEN', 'CLICK', '');
    void loadZDL();
  }, [loadZDL]);

  return useMemo(
    () => ({ listZdl, hasFailed, isLoading, loadZDL, loadByData, userAD }),
    [listZdl, hasFailed, isLoading, loadZDL, loadByData, userAD],
  );
}

const TicketsContext = createContext({} as ReturnType<typeof useTicketsValue>);

/** The user's tickets, for as long as one of the module's pages is open. */
export const Provider = ({ children }: { children: ReactNode }) => (
  <TicketsContext value={useTicketsValue()}>{children}</TicketsContext>
);

/** The pages import it as `useTickets`. */
export const useHook = () => useReadonlyContext(TicketsContext);
