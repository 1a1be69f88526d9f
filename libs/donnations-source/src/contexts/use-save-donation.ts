import {
  fetchOnce,
  fetchOptional,
  notify,
  rememberPage,
  UnknownOutcomeError,
  useNavigation,
  withOverlay,
} from '@mobile/feature-kit';
import type { IDonnation } from '@mobile/ondra-br-common-components';
import { useRef } from 'react';
import { changedText } from '../donation/donation-texts';
import { isSameDonation, markSaleAsTaken } from '../donation/pending-donation';
import { fetchRecentDonations, sendDonation } from '../donation/send-donation';
import { useDonnation } from './donations-context';

export function useSaveDonation(donation: IDonnation) {
  const { setDonnationList, setCanResume, ...work } = useDonnation();
  const { refreshPrices, noteAsRegistered, startOver } = work;
  const { back } = useNavigation();
  const donationsBefore = useRef<ReturnType<typeof fetchRecentDonations>>(
    Promise.resolve(undefined),
  );

  /**
   * Reads the store's donations just before this one is sent: the page calls it when it asks whether to save. If no
   * answer comes to `save`, a donation that was added since is this one, not a colleague's. The list on the page before
   * may be an hour old.
   */
  function fetchDonationsBefore(): void {
    donationsBefore.current = fetchOnce({ because: 'Each try asks anew' }, (readFrom) =>
      fetchRecentDonations(readFrom, donation.store),
    );
  }

  async function save(): Promise<void> {
    const isHere = rememberPage();
    try {
      const { sent, registered } = await withOverlay('Salvando...', async () => {
        const sent = await refreshPrices(donation);
        const before = await fetchOptional(donationsBefore.current);
        return { sent, registered: await sendDonation(sent, before) };
      });
      setDonnationList(undefined);
      // An earlier try had arrived, and the user has changed the donation since: it stays open with the changes.
      if (!isSameDonation(registered.donation, sent)) {
        void markSaleAsTaken(registered);
        notify('warning', changedText(registered.sale), { duration: 15 });
        return;
      }
      await noteAsRegistered(registered);
      // The list lies two pages back, before the page with the beneficiary.
      if (isHere()) await back(2);
      startOver();
    } catch (error) {
      console.error('The donation was not saved:', (error as Error).message);
      if (!(error instanceof UnknownOutcomeError)) {
        notify('error', 'Ocorreu um erro ao salvar a doação!');
        return;
      }
      // The message sends the user to the list, from where they can come back to this donation.
      setDonnationList(undefined);
      setCanResume(true);
      notify(
        'error',
        'Ocorreu um erro ao salvar a doação! Ela pode já estar registrada: confira a lista antes de salvar novamente.',
        { duration: 15 },
      );
    }
  }

  return { fetchDonationsBefore, save };
}
