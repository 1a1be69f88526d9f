import { latest, notify, withOverlay } from '@mobile/feature-kit';
import { AuthClient, GoogleAnalytics } from '@mobile/ondra-br-common-components';
import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useState,
} from 'react';
import type { ITicketSummary } from '../tickets/ticket-records';
import { getZDL, getZDLDates } from '../tickets/ticket-service';
import { getUserAD } from '../tickets/user-login';

type Load = (read: () => Promise<ITicketSummary[]>) => Promise<void>;

function useTickets() {
  /** Nothing before the first answer. */
  const [listZdl, setListZdl] = useState<ITicketSummary[]>();
  const [hasFailed, setHasFailed] = useState(false);
  const [load] = useState<Load>(() =>
    latest((isNewest, read: () => Promise<ITicketSummary[]>) =>
      withOverlay('Buscando....', async () => {
        try {
          const found = await read();
          if (!isNewest()) return;
          setListZdl(found);
          setHasFailed(false);
        } catch (error) {
          console.error('Erro ao buscar Tickets:', (error as Error).message);
          if (!isNewest()) return;
          setHasFailed(true);
          notify('error', 'Erro ao buscar Tickets');
        }
      }),
    ),
  );
  const loadZDL = useCallback(() => load(getZDL), [load]);
  const loadByData = useCallback((period: Date[]) => load(() => getZDLDates(period)), [load]);
  const [userAD] = useState(() => getUserAD(AuthClient.get('ACCESS_TOKEN', '')));

  useEffect(() => {
    GoogleAnalytics.setLogEvent('SOLUTIONS_CENTER_OPEN', 'CLICK', '');
    loadZDL();
  }, [loadZDL]);

  return useMemo(
    () => ({ listZdl, hasFailed, loadZDL, loadByData, userAD }),
    [listZdl, hasFailed, loadZDL, loadByData, userAD],
  );
}

const TicketsContext = createContext({} as ReturnType<typeof useTickets>);

/** The user's tickets, for as long as one of the module's pages is open. */
export const Provider = ({ children }: { children: ReactNode }) => (
  <TicketsContext value={useTickets()}>{children}</TicketsContext>
);

export const useHook = () => ({ ...useContext(TicketsContext) });
