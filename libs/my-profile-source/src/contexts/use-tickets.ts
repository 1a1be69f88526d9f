import { useAutoRefresh, useFetch } from '@mobile/feature-kit';
import { VeqClient } from '@mobile/ondra-br-common-components';
import { useEffect, useState } from 'react';
import { sortTickets } from '../tickets/ticket-list';
import { useProfile } from './use-profile';

/**
 * The user's tickets for requests ("VEQ"), shared by their list and the page of one ticket, and loaded again when they
 * are old.
 * @param loadsIfNoneYet set by the list; the page of one ticket has been handed it
 */
export function useTickets({ loadsIfNoneYet }: { loadsIfNoneYet: boolean }) {
  const { userAD: login = '', arePermissionsKnown, listVeqs, setListVeqs } = useProfile();
  const [shouldFetch, setShouldFetch] = useState(loadsIfNoneYet && listVeqs.length === 0);
  // For tickets that another page has loaded: `useFetch` only refreshes its own.
  useAutoRefresh(() => setShouldFetch(true));
  const { data, hasFailed, refetch } = useFetch({
    queryKey: ['tickets', login],
    queryFn: async ({ readFrom }) => sortTickets(await readFrom(VeqClient).getByUserAd(login)),
    enabled: shouldFetch && Boolean(login),
  });
  useEffect(() => {
    if (data) setListVeqs(data);
  }, [data, setListVeqs]);
  const tickets = data ?? listVeqs;
  const isUnknown = !data && !tickets.length;
  // The login may come only with the rights. Users without one have no tickets to wait for.
  const mayGetTickets = login !== '' || !arePermissionsKnown;
  return {
    tickets,
    isMissing: isUnknown && hasFailed,
    isLoading: isUnknown && !hasFailed && mayGetTickets,
    refetch,
  };
}
