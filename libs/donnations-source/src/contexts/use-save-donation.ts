import {
  notify,
  rememberPage,
  UnknownOutcomeError,
  useNavigation,
  withOverlay,
} from '@mobile/feature-kit';
import { type IDonnation, SettingsClient } from '@mobile/ondra-br-common-components';
import { useState } from 'react';
import { sentText } from '../donation/donation-texts';
import { forgetPendingDonation, type PossibleSales, sendDonation } from '../donation/send-donation';
import { useDonnation } from './donations-context';

export function useSaveDonation(donation: IDonnation) {
  const { donnationList, setDonnationList, setSelectPreCollection, handleAnalytics } =
    useDonnation();
  const { back } = useNavigation();
  /** The user has to say whether the donation is still to be sent. */
  const [possible, setPossible] = useState<PossibleSales>();

  /** @param sale empty if the user has found the donation in the ERP's list */
  async function finish(sale: string, isHere: () => boolean): Promise<void> {
    // The next donation begins with these choices. If they can't be kept, this one is registered all the same.
    await SettingsClient.set('LAST_DONNATION', donation).catch(() => undefined);
    // By this name the analytics know a new donation.
    handleAnalytics('VERA_VADIZU_CREATE');
    notify('success', sentText(sale), { duration: 5 });
    setDonnationList(undefined);
    // The list lies two pages back, before the page with the beneficiary.
    if (isHere()) await back(2);
    setSelectPreCollection(undefined);
  }

  async function save(
    knownSales = donnationList?.map(({ idVdaAssist }) => idVdaAssist),
  ): Promise<void> {
    const isHere = rememberPage();
    try {
      const outcome = await withOverlay('Salvando...', () => sendDonation(donation, knownSales));
      if ('sale' in outcome) return await finish(outcome.sale, isHere);
      setDonnationList(undefined); // it lacks the new sales
      setPossible(outcome.possible);
    } catch (error) {
      console.error('The donation was not saved:', (error as Error).message);
      if (!(error instanceof UnknownOutcomeError)) {
        notify('error', 'Ocorreu um erro ao salvar a doação!');
        return;
      }
      setDonnationList(undefined);
      notify(
        'error',
        'Ocorreu um erro ao salvar a doação! Um envio pode já estar registrado: ao salvar novamente, isso será verificado.',
        { duration: 15 },
      );
    }
  }

  async function decide(answer: string): Promise<void> {
    setPossible(undefined);
    if (answer === 'abort') return;
    await forgetPendingDonation(donation);
    if (answer === 'registered') await finish('', rememberPage());
    else await save(possible?.otherSales);
  }

  return { save, possible, decide, decideLater: () => setPossible(undefined) };
}
