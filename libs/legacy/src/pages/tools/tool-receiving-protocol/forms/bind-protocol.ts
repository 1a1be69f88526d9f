import { writeOnce } from '@mobile/feature-kit';
import { ReceiveMerchandiseClient } from '../../../../clients/receive-merchandise-client';
import { changeInvoice, type GatheredInvoice, hasProtocol } from '../invoices/gathered-invoice';
import { getSelectedInvoices } from '../invoices/refresh-invoices';
import { type Binding, type PageStore, VIEW, withWaitOverlay } from '../page-store';
import { retryIfRefused } from '../retry-if-refused';
import { refusalIn } from './refusal';

const isEmpty = (answer: unknown) => (Array.isArray(answer) ? answer.length === 0 : !answer);

const bind = ({ protocol, login }: Binding, invoice: GatheredInvoice) =>
  writeOnce(
    { because: 'The gateway leaves an invoice under the protocol that it has' },
    (writeTo) =>
      retryIfRefused(
        (onNoAnswer) =>
          writeTo(ReceiveMerchandiseClient).addNfToProtocol(
            protocol,
            invoice.nu_cnpjfornecedor ?? '',
            invoice.nu_notafiscal ?? '',
            invoice.nu_serie ?? '',
            login,
            onNoAnswer,
          ),
        // The gateway may take the next call after an empty answer, but not after one that gives a reason.
        { isFinal: (answer) => !isEmpty(answer) },
      ),
  );

/** After so many unanswered calls in a row, no further invoice is tried. */
const MAX_UNANSWERED_CALLS = 2;

/** Puts invoices under a protocol, one after the other, and offers to try again with those that failed. */
export async function bindProtocol(
  page: PageStore,
  binding: Binding,
  invoices: GatheredInvoice[],
): Promise<void> {
  page.set({ binding });
  /** The invoices that aren't under the protocol yet, each with the gateway's reason if it gave one. */
  const remaining = new Map(invoices.map((invoice) => [invoice, '']));
  let unansweredCalls = 0;
  for (const invoice of invoices) {
    if (unansweredCalls === MAX_UNANSWERED_CALLS) break;
    const { answer, isUnanswered } = await bind(binding, invoice);
    unansweredCalls = isUnanswered ? unansweredCalls + 1 : 0;
    const refusal = refusalIn(answer);
    // An invoice that fails moves to the end: the next try begins with those that weren't tried yet.
    remaining.delete(invoice);
    if (refusal || isEmpty(answer)) {
      remaining.set(invoice, refusal ?? '');
      continue;
    }
    const { listNF } = page.get();
    // An invoice's `id` is its protocol.
    page.set({ listNF: changeInvoice(listNF, invoice, { id: binding.protocol }) });
  }
  notifyBindingResult(page, binding, remaining);
}

/** Says which protocol the truck has, and which invoices failed. */
function notifyBindingResult(
  page: PageStore,
  binding: Binding,
  failed: Map<GatheredInvoice, string>,
): void {
  const { protocol } = binding;
  const endBinding = () => page.set({ binding: undefined });
  page.set({ mode: VIEW.list });
  page.showDialog({ title: 'Aviso', subtitle: 'Protocolo', message: `Protocolo ${protocol}` });
  if (failed.size === 0) {
    endBinding();
    return;
  }
  const numbers = [...failed].map(([{ nu_notafiscal }, reason]) =>
    reason ? `${nu_notafiscal} (${reason})` : nu_notafiscal,
  );
  // Shown once the first dialog is closed.
  page.showDialog({
    title: 'Erro',
    subtitle: 'Protocolo',
    message: `Estas notas fiscais não foram vinculadas ao protocolo: ${numbers.join(', ')}. Deseja tentar novamente?`,
    onConfirm: () => void withWaitOverlay(() => bindProtocol(page, binding, [...failed.keys()])),
    onCancel: endBinding,
  });
}

/** If the app ended while the invoices were put under a protocol, offers to go on with those that are left. */
export function offerToResumeBinding(page: PageStore): void {
  const { binding } = page.get();
  if (!binding) return;
  const left = getSelectedInvoices(page).filter((invoice) => !hasProtocol(invoice));
  notifyBindingResult(page, binding, new Map(left.map((invoice) => [invoice, ''])));
}
