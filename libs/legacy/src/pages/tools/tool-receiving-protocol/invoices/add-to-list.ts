import { fetchOnce } from '@mobile/feature-kit';
import { runExclusive } from '@mobile/platform';
import {
  type IProtocolInvoice,
  ReceiveMerchandiseClient,
} from '../../../../clients/receive-merchandise-client';
import { FETCHED_AT_EACH_STEP } from '../fetched-at-each-step';
import type { PageState, PageStore } from '../page-store';
import { hasProtocol, isSameInvoice, objectionToJoining, protocolParam } from './gathered-invoice';
import { notifyFailedSearch } from './notify-failed-search';

/** The invoices under the same protocol as this one. If it has none, the gateway decides which others belong to it. */
async function existNfsByProtocol(invoice: IProtocolInvoice): Promise<IProtocolInvoice[]> {
  const listed = await fetchOnce(FETCHED_AT_EACH_STEP, (readFrom) =>
    readFrom(ReceiveMerchandiseClient).getNfSameProtocol(protocolParam(invoice)),
  );
  return (listed || []).filter(Boolean).map(({ nu_notaFiscal, nu_fornecedor, ...other }) => ({
    ...other,
    nu_notafiscal: nu_notaFiscal,
    nu_cnpjfornecedor: nu_fornecedor,
  }));
}

/**
 * Adds an invoice to the list, not chosen yet, with the others of its protocol. Calls are dealt with one after the
 * other, so that no invoice is added twice. Gives `false` only if the others could not be loaded and the user may try
 * again.
 * @param foundBy by what the invoice was read or typed. The tax portal finds the truck by it: one of its invoices will do
 */
export function addItemListNF(
  page: PageStore,
  invoice: IProtocolInvoice,
  foundBy?: Partial<Pick<PageState, 'key' | 'dataForUrl'>>,
): Promise<boolean> {
  const prepend = (invoices: IProtocolInvoice[]) => {
    if (invoices.length === 0) return;
    const { listNF } = page.get();
    const added = invoices.map((invoice) => ({ ...invoice, checked: false }));
    page.set({ listNF: [...added, ...listNF], ...foundBy });
  };
  const isSameTruck = page.rememberTruck();
  // Only the first call of `resolve` counts. The last one is for an invoice that doesn't fit, or that was just added.
  return new Promise((resolve) => {
    runExclusive('invoices of a protocol', async () => {
      if (!isSameTruck()) return;
      const objection = objectionToJoining(page.get().listNF, invoice);
      if (objection) {
        return page.showDialog({ title: 'Aviso', subtitle: 'Nota fiscal', message: objection });
      }
      // An invoice without a protocol is added at once. One with a protocol waits for the others.
      const hasNoProtocol = !hasProtocol(invoice);
      if (hasNoProtocol) {
        prepend([invoice]);
        resolve(true);
      }
      try {
        const others = await existNfsByProtocol(invoice);
        if (!isSameTruck()) return;
        const { listNF } = page.get();
        const isInList = listNF.some((listed) => isSameInvoice(listed, invoice));
        // Whoever has removed it by now doesn't want the others of its truck, either.
        if (hasNoProtocol && !isInList) return;
        const listed = [invoice, ...listNF];
        const missing = others.filter(
          (other) => !listed.some((invoice) => isSameInvoice(invoice, other)),
        );
        prepend(hasNoProtocol ? missing : [...missing, invoice]);
      } catch (error) {
        // It is in the list already, or the list was for the last truck.
        if (hasNoProtocol || !isSameTruck()) return;
        notifyFailedSearch(page, error);
        resolve(false);
      }
    }).finally(() => resolve(true));
  });
}
