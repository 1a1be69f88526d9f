import { useGoBack } from '@mobile/feature-kit';
import { normalizeSearch } from '@mobile/platform';
import {
  XBody,
  XBox,
  XDatepickerInput,
  XHeader,
  XPage,
  XPullToRefresh,
  XTabs,
  XText,
} from '@team_tovi/kelpa';
import { useMemo, useState } from 'react';
import { NoTickets } from '../components/NoTickets';
import { TicketPages } from '../components/TicketPages';
import { TicketRows } from '../components/TicketRows';
import { useHook as useTickets } from '../contexts/tickets-context';
import { useTicketSearch } from '../contexts/use-ticket-search';
import { countByStatus } from '../tickets/count-by-status';
import { STATUS_ORDER, translateStatus } from '../tickets/statuses';
import type { ITicketSummary } from '../tickets/ticket-records';

const TABS_KEY = STATUS_ORDER.map((status) => ({ key: status, label: translateStatus(status) }));

const NO_TICKETS: ITicketSummary[] = [];

/** The user's tickets at the support desk ("ZDL"), in a tab for each status. */
export function ZDLConsult() {
  const { listZdl, isLoading, loadZDL: refreshTickets, loadByData: loadPeriod } = useTickets();
  const goBack = useGoBack();
  const [filterTerm, setFilterTerm] = useState('');
  const [activeTab, setActiveTab] = useState('open');
  const [period, setPeriod] = useState<Date[]>();
  const tickets = listZdl ?? NO_TICKETS;
  const isSearching = normalizeSearch(filterTerm) !== '';
  const [tabTickets, counts] = useMemo(
    () => [tickets.filter(({ status }) => status === activeTab), countByStatus(tickets)],
    [tickets, activeTab],
  );
  const found = useTicketSearch(filterTerm, { tickets, rowsWithoutTerm: tabTickets });

  const search = (term: string) => {
    // An emptied field refreshes the list as a pull does: with all tickets, whatever period the date field shows.
    if (!term) void refreshTickets();
    setFilterTerm(term);
  };
  const choosePeriod = (days?: Date[]) => {
    setPeriod(days);
    void loadPeriod(days);
  };

  const tabs = TABS_KEY.map((tab) => ({
    ...tab,
    type: 'outline' as const,
    count: isLoading ? undefined : counts.get(tab.key),
  }));
  const isEmpty = isSearching ? found.rows.length === 0 : tabTickets.length === 0;
  return (
    <XPage>
      <XHeader
        title="Centro de Soluções"
        onBack={goBack}
        placeholder=" Buscar pelo n° de solicitação"
        value={filterTerm}
        onChange={search}
      >
        {!isSearching && (
          <XBox gap="l">
            <XTabs
              tabs={tabs}
              defaultKey={activeTab}
              size="s"
              border="none"
              onTabChange={setActiveTab}
            />
            <XBox gap="s">
              <XText fontSize={11}>Selecione um período de início e fim</XText>
              <XDatepickerInput
                type="range"
                format="dd/mm/yyyy"
                placeholder="dd/mm/aaaa - dd/mm/aaaa"
                title="Selecione intervalo de datas"
                confirmText="Selecionar período"
                required
                value={period}
                onChange={choosePeriod}
              />
            </XBox>
          </XBox>
        )}
      </XHeader>
      <XBody isFull skeleton={isSearching ? found.isLookingUp : isLoading}>
        <XPullToRefresh onRefresh={refreshTickets}>
          {isSearching && <TicketRows tickets={found.rows} />}
          {!isSearching && <TicketPages key={activeTab} tickets={tabTickets} />}
          {isEmpty && <NoTickets search={found} period={period} />}
        </XPullToRefresh>
      </XBody>
    </XPage>
  );
}
