import { type From, useAnswer, useRenewal } from '@mobile/feature-kit';
import { VeqClient } from '@mobile/ondra-br-common-components';
import { useCallback, useEffect, useState } from 'react';
import { sortTickets } from '../tickets/ticket-list';
import { useProfile } from './use-profile';

/**
 * The user's support tickets. The list and the page of one ticket share them. They are loaded again when they are old.
 * @param page the list loads the tickets if there are none yet. The page of one ticket has been handed it
 */
export function useTickets(page: 'list' | 'ticket') {
  const { userAD: login = '', areRightsKnown, listVeqs, setListVeqs } = useProfile();
  /** The tickets have to be loaded. */
  const [isDue, setIsDue] = useState(page === 'list' && listVeqs.length === 0);
  useRenewal(() => setIsDue(true));
  const ask = useCallback(
    async (from: From) => sortTickets(await from(VeqClient).getByUserAd(login)),
    [login],
  );
  const { answer, hasFailed, load } = useAnswer(isDue && login ? ask : undefined);
  useEffect(() => {
    if (answer) setListVeqs(answer);
  }, [answer, setListVeqs]);
  const tickets = answer ?? listVeqs;
  const isUnknown = !answer && !tickets.length;
  return {
    tickets,
    isMissing: isUnknown && hasFailed,
    isComing: isUnknown && !hasFailed && (login !== '' || !areRightsKnown),
    load,
  };
}
