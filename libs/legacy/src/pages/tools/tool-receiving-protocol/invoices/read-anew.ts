import { ReceiveMerchandiseClient } from '../../../../clients/receive-merchandise-client';
import type { Page } from '../page-state';
import { type GatheredInvoice, isSameInvoice } from './gathered-invoice';

/** Takes into the list where an invoice stands by now. Raises when the gateway can't tell. */
export async function readAnew(page: Page, invoice: GatheredInvoice): Promise<void> {
  const { nu_notafiscal = '', nu_serie = '', nu_cnpjfornecedor = '' } = invoice;
  const [now] =
    (await ReceiveMerchandiseClient.getNfByNumber(nu_notafiscal, nu_serie, nu_cnpjfornecedor)) ||
    [];
  if (!now) return;
  const { id, fl_status, status_saida } = now;
  page.set({
    listNF: page
      .get()
      .listNF.map((it) =>
        isSameInvoice(it, invoice) ? { ...it, id, fl_status, status_saida } : it,
      ),
  });
}

/** Raised when it isn't known how the invoices stand. */
export class NobodyTells extends Error {}

/** Somebody else may be receiving the same truck. Gives the chosen invoices as they are now. */
export async function readChosenAnew(page: Page): Promise<GatheredInvoice[]> {
  for (const invoice of chosenOf(page)) {
    await readAnew(page, invoice).catch((error: Error) => {
      throw new NobodyTells(error.message);
    });
  }
  return chosenOf(page);
}

export const chosenOf = (page: Page): GatheredInvoice[] =>
  page.get().listNF.filter(({ checked }) => checked);
