import { runBatch, writeOnce } from '@mobile/feature-kit';
import { NO_ANSWER } from '@mobile/platform';
import { ReceiveMerchandiseClient } from '../../../../clients/receive-merchandise-client';
import { type PageStore, withWaitOverlay } from '../page-store';
import { retryIfRefused } from '../retry-if-refused';
import { type GatheredInvoice, isSameInvoice, keyOf, protocolParam } from './gathered-invoice';

type Answer = Awaited<ReturnType<typeof ReceiveMerchandiseClient.removeNfFromProtocol>>;
/** "erro" stands for any failure. */
const isRemoved = (answer: Answer) => answer !== 'erro' && answer.status === 200;

const removeFromProtocol = (invoice: GatheredInvoice, onNoAnswer?: () => void) =>
  writeOnce(
    { because: 'The gateway takes an invoice only out of the protocol that the call names' },
    (writeTo) =>
      writeTo(ReceiveMerchandiseClient).removeNfFromProtocol(
        invoice.nu_notafiscal ?? '',
        invoice.nu_serie ?? '',
        invoice.nu_cnpjfornecedor ?? '',
        protocolParam(invoice),
        onNoAnswer,
      ),
  );

/**
 * Removes an invoice from the list, and has the next one read by the camera again. After the last one, the page begins
 * anew.
 */
function dropFromList(page: PageStore, invoice: GatheredInvoice): void {
  const listNF = page.get().listNF.filter((other) => !isSameInvoice(other, invoice));
  page.set({ listNF, readingType: 'eletronic' });
  if (listNF.length === 0) page.resetAfterRemoval();
}

/** Asks the user, and then takes one invoice out of its protocol and out of the list. */
export function removeItemNf(page: PageStore, invoice: GatheredInvoice): void {
  page.showDialog({
    message: `Deseja realmente excluir o protocolo da nota fiscal ${invoice.nu_notafiscal}`,
    async onConfirm() {
      const answer = await withWaitOverlay(() => removeFromProtocol(invoice));
      // No retry: after a failure the invoice stays in the list, which tells the user enough.
      if (isRemoved(answer)) dropFromList(page, invoice);
    },
  });
}

/** Invoices that fail stay in the list, and the user is told. */
export async function removeAllitemNf(page: PageStore, invoices: GatheredInvoice[]): Promise<void> {
  async function remove(invoice: GatheredInvoice) {
    const { answer, isUnanswered } = await retryIfRefused(
      (onNoAnswer) => removeFromProtocol(invoice, onNoAnswer),
      { isFinal: isRemoved },
    );
    if (isRemoved(answer)) dropFromList(page, invoice);
    // After `NO_ANSWER`, `runBatch` begins no further call. What an answer means, `isDone` says.
    return { status: isUnanswered ? NO_ANSWER : 200, answer };
  }
  const { failed } = await runBatch(invoices, remove, {
    order: 'one by one',
    isDone: ({ answer }) => isRemoved(answer),
    keyOf,
  });
  if (failed.length === 0) return;
  const numbers = failed.map(({ nu_notafiscal }) => nu_notafiscal).join(', ');
  page.showDialog({
    title: 'Erro',
    message: `Não foi possível excluir o protocolo destas notas fiscais: ${numbers}. Tente novamente.`,
  });
}
