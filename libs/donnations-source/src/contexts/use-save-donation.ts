import {
  fetchOnce,
  notify,
  rememberPage,
  UnknownOutcomeError,
  useNavigation,
  withOverlay,
} from '@mobile/feature-kit';
import {
  type IDonnation,
  type IDonnationSummary,
  SettingsClient,
  sleep,
} from '@mobile/ondra-br-common-components';
import { useState } from 'react';
import { sentText } from '../donation/donation-texts';
import { fetchRecentDonations, findPossibleSales, sendDonation } from '../donation/send-donation';
import { useDonnation } from './donations-context';

const LOST_NOTICE_SECONDS = 15;
/** When the connection breaks, the ERP may still be making the sale. Until then its list lacks it. */
const SALE_DELAY_MS = 15_000;

const notifyLost = () =>
  notify(
    'error',
    'Ocorreu um erro ao salvar a doação! Um envio pode já estar registrado: salve novamente para verificar.',
    { duration: LOST_NOTICE_SECONDS },
  );

export function useSaveDonation(donation: IDonnation) {
  const { donnationList, setDonnationList, lost, setLost, ...work } = useDonnation();
  const { back } = useNavigation();
  /** The user has to say whether the donation is one of these sales. `listed` are all of the store. */
  const [possible, setPossible] = useState<Record<'sales' | 'listed', IDonnationSummary[]>>();

  /** @param sale empty if the user has found the donation in the ERP's list */
  async function finish(sale: string, isHere: () => boolean): Promise<void> {
    // The next donation begins with these choices. If they can't be kept, this one is registered all the same.
    await SettingsClient.set('LAST_DONNATION', donation).catch(() => undefined);
    // By this name the analytics know a new donation.
    work.handleAnalytics('VERA_VADIZU_CREATE');
    // The notice of a try without an answer may still stand. Alone, it would say that the next one had failed, too.
    notify('success', sentText(sale), { duration: lost ? LOST_NOTICE_SECONDS : 5 });
    setDonnationList(undefined);
    // The list lies two pages back, before the page with the beneficiary.
    if (isHere()) await back(2);
    work.setSelectPreCollection(undefined);
  }

  async function send(salesBefore = donnationList): Promise<void> {
    const isHere = rememberPage();
    try {
      await finish(await withOverlay('Salvando...', () => sendDonation(donation)), isHere);
    } catch (error) {
      console.error('The donation was not saved:', (error as Error).message);
      if (!(error instanceof UnknownOutcomeError)) {
        return notify('error', 'Ocorreu um erro ao salvar a doação!');
      }
      setLost({ beneficiaryName: donation.beneficiaryName, salesBefore, at: performance.now() });
      notifyLost();
    }
  }

  async function save(): Promise<void> {
    if (!lost) return send();
    const listed = await withOverlay('Salvando...', async () => {
      await sleep(lost.at + SALE_DELAY_MS - performance.now());
      return fetchOnce({ because: 'Each try needs the newest sales' }, (readFrom) =>
        fetchRecentDonations(readFrom, donation.store),
      );
    });
    if (!listed) return notifyLost();
    const sales = findPossibleSales(listed, lost);
    if (sales.length === 0) return send(listed);
    setLost(lost); // the list that the user has seen lacks these sales
    setPossible({ sales, listed });
  }

  async function decide(answer: string): Promise<void> {
    setPossible(undefined);
    if (answer === 'registered') await finish('', rememberPage());
    else await send(possible?.listed);
  }

  return { save, possible, decide, decideLater: () => setPossible(undefined) };
}
