import type { Page } from '../page-state';
import { readAllAnew } from './read-anew';
import { tellFailedSearch } from './tell-failed-search';

/** Reads anew where each invoice stands, as long as somebody answers. */
export async function refreshListNotaFiscal(page: Page): Promise<void> {
  const { listNF } = page.get();
  if (listNF.length === 0) {
    return page.tell({ title: 'Aviso', message: 'Nenhuma nota fiscal na lista.' });
  }
  const failure = await readAllAnew(page, listNF);
  if (failure) tellFailedSearch(page, failure);
}
