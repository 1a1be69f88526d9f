import { latest, notify } from '@mobile/feature-kit';
import { type IVeqReturn, VeqClient } from '@mobile/ondra-br-common-components';
import { sortTickets } from './ticket-list';

/** Hands over the user's tickets, also when the page that asked has closed; but never in place of newer ones. */
export const loadTickets = latest(
  async (isNewest, login: string, keep: (tickets: IVeqReturn[]) => void) => {
    try {
      const tickets: unknown = (await VeqClient.getByUserAd(login)) || [];
      if (!Array.isArray(tickets)) throw new Error('Not a list of tickets');
      if (isNewest()) keep(sortTickets(tickets));
    } catch {
      if (isNewest()) notify('error', 'Erro ao buscar VEQs');
    }
  },
);
