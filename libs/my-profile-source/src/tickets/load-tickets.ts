import { latest, notify } from '@mobile/feature-kit';
import { type IVeqReturn, VeqClient } from '@mobile/ondra-br-common-components';
import { sortTickets } from './ticket-list';

/**
 * Whether the user's tickets could be loaded. They are handed over also when the page that asked has closed; but never
 * in place of newer ones.
 */
export const loadTickets = latest(
  async (isNewest, login: string, keep: (tickets: IVeqReturn[]) => void): Promise<boolean> => {
    try {
      const tickets = await VeqClient.getByUserAd(login);
      if (isNewest()) keep(sortTickets(tickets));
      return true;
    } catch {
      if (isNewest()) notify('error', 'Erro ao buscar VEQs');
      return false;
    }
  },
);
