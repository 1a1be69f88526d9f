import { type Page, whileWaiting } from '../page-state';
import { notifyFailedSearch } from './notify-failed-search';
import { readAllAnew } from './read-anew';

/** For the button "Atualizar lista": asks the gateway how each invoice stands. */
export async function refreshListNotaFiscal(page: Page): Promise<void> {
  const { listNF } = page.get();
  if (listNF.length === 0) {
    return page.showDialog({ title: 'Aviso', message: 'Nenhuma nota fiscal na lista.' });
  }
  const failure = await whileWaiting(() => readAllAnew(page, listNF, 'one by one'));
  if (failure) notifyFailedSearch(page, failure);
}
