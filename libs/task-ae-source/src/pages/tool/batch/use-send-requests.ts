import { notify, notifyBatch, runBatch, withOverlay } from '@mobile/feature-kit';
import type { IProduct } from '@mobile/ondra-br-common-components';
import { raiseTask } from '@mobile/task-kind';
import { useTaskAE } from '../../../contexts/StockAdjustProvider';
import { keyOf } from './product-drafts';

const TEXTS = {
  all: 'As solicitações foram enviadas para o conferente',
  some: 'Algumas solicitações não foram enviadas.',
  none: 'Ocorreu um erro ao enviar as solicitações',
};
/** The product has an open adjustment already. */
const ALREADY_OPEN = 409;

/**
 * Asks for a count of each product of the list. A product leaves the list as soon as the service has its request: if
 * the app ends early, the next try goes on with the rest. If a request has arrived although its answer was lost, the
 * service refuses it the second time.
 */
export function useSendRequests(
  getRefreshedProducts: () => Promise<IProduct[]>,
  remove: (product: IProduct) => Promise<void>,
) {
  const { store, handleAnalytics } = useTaskAE();

  return async (): Promise<void> => {
    let duplicates = 0;
    const isDone = ({ status }: { status: number }) => status < 400 || status === ALREADY_OPEN;
    const batch = await withOverlay('Criando...', async () =>
      runBatch(
        await getRefreshedProducts(),
        async (product) => {
          const answer = await raiseTask({
            kind: 'ae',
            product,
            data: { origin: 'AE' },
            store: store?.Loja,
          });
          if (answer.status === ALREADY_OPEN) duplicates++;
          if (isDone(answer)) {
            await remove(product);
            handleAnalytics('TAREF_AE_PROD_CREATE', { ean: String(product.ean ?? '') });
          }
          return answer;
        },
        { order: 'one by one', isDone, keyOf },
      ),
    );
    if (duplicates) {
      notify('warning', 'Produtos com solicitação em andamento foram descartados do envio', {
        duration: 5, // seconds
      });
    }
    // The warning replaces a success, but no failure.
    if (!duplicates || batch.failed.length) notifyBatch(batch, TEXTS);
  };
}
