import { ReceiveMerchandiseClient } from '../../../../clients/receive-merchandise-client';
import { type Page, whileWaiting } from '../page-state';
import { isSameInvoice } from './gathered-invoice';
import { tellFailedSearch } from './tell-failed-search';

/** Reads anew where each invoice stands. */
export async function refreshListNotaFiscal(page: Page): Promise<void> {
  const { listNF } = page.get();
  if (listNF.length === 0) {
    return page.tell({ title: 'Aviso', message: 'Nenhuma nota fiscal na lista.' });
  }
  await whileWaiting(async () => {
    let failure: unknown;
    for (const invoice of listNF) {
      const { nu_notafiscal = '', nu_serie = '', nu_cnpjfornecedor = '' } = invoice;
      try {
        const [now] =
          (await ReceiveMerchandiseClient.getNfByNumber(
            nu_notafiscal,
            nu_serie,
            nu_cnpjfornecedor,
          )) || [];
        if (!now) continue;
        page.set({
          listNF: page
            .get()
            .listNF.map((it) =>
              isSameInvoice(it, invoice) ? { ...it, id: now.id, fl_status: now.fl_status } : it,
            ),
        });
      } catch (error) {
        failure = error;
      }
    }
    if (failure) tellFailedSearch(page, failure);
  });
}
