import { isSilence } from '../../../../clients/receive-merchandise-client';
import type { Page } from '../page-state';
import { readAnew } from './read-anew';
import { tellFailedSearch } from './tell-failed-search';

/** Reads anew where each invoice stands, as long as somebody answers. */
export async function refreshListNotaFiscal(page: Page): Promise<void> {
  const { listNF } = page.get();
  if (listNF.length === 0) {
    return page.tell({ title: 'Aviso', message: 'Nenhuma nota fiscal na lista.' });
  }
  let failure: unknown;
  for (const invoice of listNF) {
    try {
      await readAnew(page, invoice);
    } catch (error) {
      failure = error;
      if (isSilence(error)) break;
    }
  }
  if (failure) tellFailedSearch(page, failure);
}
