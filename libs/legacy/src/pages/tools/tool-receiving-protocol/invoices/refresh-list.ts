import { type Page, whileWaiting } from '../page-state';
import { readAllAnew } from './read-anew';
import { tellFailedSearch } from './tell-failed-search';

/** For the button "Atualizar lista": asks the gateway how each invoice stands. */
export async function refreshListNotaFiscal(page: Page): Promise<void> {
  const { listNF } = page.get();
  if (listNF.length === 0) {
    return page.tell({ title: 'Aviso', message: 'Nenhuma nota fiscal na lista.' });
  }
  const failure = await whileWaiting(() => readAllAnew(page, listNF, 'one by one'));
  if (failure) tellFailedSearch(page, failure);
}
