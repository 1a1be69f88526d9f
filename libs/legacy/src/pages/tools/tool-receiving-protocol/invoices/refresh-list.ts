import { type PageStore, withWaitOverlay } from '../page-store';
import { notifyFailedSearch } from './notify-failed-search';
import { refreshInvoices } from './refresh-invoices';

/** For the button "Atualizar lista". A refusal keeps no other invoice from being asked for. */
export async function refreshListNotaFiscal(page: PageStore): Promise<void> {
  const { listNF } = page.get();
  if (listNF.length === 0) {
    return page.showDialog({ title: 'Aviso', message: 'Nenhuma nota fiscal na lista.' });
  }
  const failure = await withWaitOverlay(() => refreshInvoices(page, listNF, 'one by one'));
  if (failure) notifyFailedSearch(page, failure);
}
