import {
  askBriefly,
  askOnce,
  notify,
  rememberPage,
  Unanswered,
  useNavigation,
  withOverlay,
} from '@mobile/feature-kit';
import type { IDonnation } from '@mobile/ondra-br-common-components';
import { useRef } from 'react';
import {
  changedText,
  claimSale,
  isSameDonation,
  recentDonations,
  sendDonation,
} from '../donation/send-donation';
import { useDonnation } from './donations-context';

/** Sends a donation and tells the user what has become of it. */
export function useSaveDonation(donation: IDonnation) {
  const { donnationList, setDonnationList, setLeftBehind, ...work } = useDonnation();
  const { withPricesOfToday, finish, beginAnew } = work;
  const { back } = useNavigation();
  const look = useRef(Promise.resolve(donnationList));

  /** What colleagues have sent meanwhile must not be taken for this donation. */
  function lookAround(): void {
    look.current = askOnce({ because: 'Each try compares with those of its time' }, (from) =>
      recentDonations(from, donation.store),
    );
  }

  async function save(): Promise<void> {
    const isHere = rememberPage();
    try {
      const { sent, registered } = await withOverlay('Salvando...', async () => {
        const sent = await withPricesOfToday(donation);
        const before = (await askBriefly(look.current)) ?? donnationList;
        return { sent, registered: await sendDonation(sent, before) };
      });
      setDonnationList(undefined);
      if (!isSameDonation(registered.donation, sent)) {
        void claimSale(registered);
        notify('warning', changedText(registered.sale), { duration: 15 });
        return;
      }
      await finish(registered);
      if (isHere()) await back(2);
      beginAnew();
    } catch (error) {
      console.error('The donation was not saved:', (error as Error).message);
      if (!(error instanceof Unanswered)) {
        notify('error', 'Ocorreu um erro ao salvar a doação!');
        return;
      }
      // The user is sent to look for it in the list, and finds this donation again after that.
      setDonnationList(undefined);
      setLeftBehind(true);
      notify(
        'error',
        'Ocorreu um erro ao salvar a doação! Ela pode já estar registrada: confira a lista antes de salvar novamente.',
        { duration: 15 },
      );
    }
  }

  return { lookAround, save };
}
