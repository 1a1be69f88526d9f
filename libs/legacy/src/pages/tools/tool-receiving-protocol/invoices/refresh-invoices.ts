import { fetchOnce, runBatch } from '@mobile/feature-kit';
import { NO_ANSWER } from '@mobile/platform';
import {
  hasNoAnswer,
  ReceiveMerchandiseClient,
} from '../../../../clients/receive-merchandise-client';
import { FETCHED_AT_EACH_STEP } from '../fetched-at-each-step';
import type { PageStore } from '../page-store';
import { changeInvoice, type GatheredInvoice, keyOf } from './gathered-invoice';

/** Raises when the gateway can't be asked. */
async function refreshInvoice(page: PageStore, invoice: GatheredInvoice): Promise<void> {
  const { nu_notafiscal = '', nu_serie = '', nu_cnpjfornecedor = '' } = invoice;
  const [found] =
    (await fetchOnce(FETCHED_AT_EACH_STEP, (readFrom) =>
      readFrom(ReceiveMerchandiseClient).getNfByNumber(nu_notafiscal, nu_serie, nu_cnpjfornecedor),
    )) || [];
  if (!found) return;
  // Its protocol, and how far its receiving is.
  const { id, fl_status, status_saida } = found;
  const { listNF } = page.get();
  page.set({ listNF: changeInvoice(listNF, invoice, { id, fl_status, status_saida }) });
}

/** Never raises: it gives the last error, if there was one. */
export async function refreshInvoices(
  page: PageStore,
  invoices: GatheredInvoice[],
  order: 'in parallel' | 'one by one',
): Promise<unknown> {
  let failure: unknown;
  async function read(invoice: GatheredInvoice) {
    try {
      await refreshInvoice(page, invoice);
      return { status: 200 };
    } catch (error) {
      failure = error;
      // After `NO_ANSWER`, `runBatch` begins no other call. After a refusal it goes on.
      return { status: hasNoAnswer(error) ? NO_ANSWER : 500 };
    }
  }
  // By its key, the next refresh knows an unanswered invoice, which comes last.
  await runBatch(invoices, read, { order, keyOf });
  return failure;
}

/** Raised when the gateway can't tell how the invoices stand. */
export class RefreshFailedError extends Error {}

/** Somebody else may be receiving the same truck. */
export async function refreshSelectedInvoices(page: PageStore): Promise<GatheredInvoice[]> {
  const failure = await refreshInvoices(page, getSelectedInvoices(page), 'in parallel');
  if (failure) throw new RefreshFailedError(String(failure));
  return getSelectedInvoices(page);
}

export const getSelectedInvoices = (page: PageStore): GatheredInvoice[] =>
  page.get().listNF.filter(({ checked }) => checked);
