import { write } from '@mobile/feature-kit';
import { ReceiveMerchandiseClient } from '../../../../clients/receive-merchandise-client';
import { type GatheredInvoice, hasProtocol, isSameInvoice } from '../invoices/gathered-invoice';
import { chosenOf } from '../invoices/read-anew';
import { type Binding, type Page, whileWaiting } from '../page-state';
import { repeat } from '../repeat';
import { refusalIn } from './refusal';

/** An empty list or text. */
const isEmpty = (answer: unknown) => (Array.isArray(answer) ? answer.length === 0 : !answer);

const bind = ({ protocol, login }: Binding, invoice: GatheredInvoice) =>
  write({
    hasConflict: { because: 'The gateway leaves an invoice under the protocol that it has' },
    findSent: { because: 'Putting an invoice under the same protocol twice does no harm' },
    send: (writeTo) =>
      repeat(
        (onSilence) =>
          writeTo(ReceiveMerchandiseClient).addNfToProtocol(
            protocol,
            invoice.nu_cnpjfornecedor ?? '',
            invoice.nu_notafiscal ?? '',
            invoice.nu_serie ?? '',
            login,
            onSilence,
          ),
        (answer) => !isEmpty(answer),
      ),
  });

/** After so many calls in a row without an answer, the line is dead, and no further invoice is tried. */
const SILENCES = 2;

/** Puts invoices under a protocol, one after the other, and offers to try again with those that failed. */
export async function bindProtocol(
  page: Page,
  binding: Binding,
  invoices: GatheredInvoice[],
): Promise<void> {
  page.set({ binding });
  /** The invoices that aren't under the protocol yet, each with the gateway's reason if it gave one. */
  const left = new Map(invoices.map((invoice) => [invoice, '']));
  let silences = 0;
  for (const invoice of invoices) {
    if (silences === SILENCES) break;
    const { answer, isSilent } = await bind(binding, invoice);
    silences = isSilent ? silences + 1 : 0;
    const refusal = refusalIn(answer);
    left.delete(invoice);
    if (refusal || isEmpty(answer)) {
      left.set(invoice, refusal ?? '');
      continue;
    }
    const { listNF } = page.get();
    page.set({
      listNF: listNF.map((it) =>
        isSameInvoice(it, invoice) ? { ...it, id: binding.protocol } : it,
      ),
    });
  }
  notifyBound(page, binding, left);
}

/**
 * Says which protocol the truck has, and which invoices failed.
 * @param left the failed ones, each with the gateway's reason if it gave one
 */
function notifyBound(page: Page, binding: Binding, left: Map<GatheredInvoice, string>): void {
  const { protocol } = binding;
  const end = () => page.set({ binding: undefined });
  page.set({ mode: 'PAGE_PROTOCOL' });
  page.showDialog({ title: 'Aviso', subtitle: 'Protocolo', message: `Protocolo ${protocol}` });
  if (left.size === 0) {
    end();
    return;
  }
  const numbers = [...left].map(([{ nu_notafiscal }, reason]) =>
    reason ? `${nu_notafiscal} (${reason})` : nu_notafiscal,
  );
  page.showDialog({
    title: 'Erro',
    subtitle: 'Protocolo',
    message: `Estas notas fiscais não foram vinculadas ao protocolo: ${numbers.join(', ')}. Deseja tentar novamente?`,
    onConfirm: () => void whileWaiting(() => bindProtocol(page, binding, [...left.keys()])),
    onCancel: end,
  });
}

/** If the app ended while the invoices were put under a protocol, offers to go on with those that are left. */
export function resumeBinding(page: Page): void {
  const { binding } = page.get();
  if (!binding) return;
  const left = chosenOf(page).filter((invoice) => !hasProtocol(invoice));
  notifyBound(page, binding, new Map(left.map((invoice) => [invoice, ''])));
}
