import { notify, rememberPage, useNavigation, withOverlay } from '@mobile/feature-kit';
import type { IProduct, ISelectedStore, ITask } from '@mobile/ondra-br-common-components';
import { useCallback, useRef } from 'react';
import { closedRecord } from '../completion/closed-record';
import { completeTask } from '../completion/complete-task';
import { whatFollowsNeeds } from '../completion/what-follows-needs';
import type { FullTaskKindSettings } from './task-kind-settings';
import { useArrival } from './use-arrival';
import type { FoundProduct } from './use-task-product';

interface OpenTask<Task extends ITask> extends FoundProduct {
  selectTask?: Task;
  store?: ISelectedStore | null;
  userName: string;
  /** The product is still to come. */
  isLoading: boolean;
  /** The tills' price of the product is still to come. */
  isPriceLoading: boolean;
  /** Product and price as they are now: the page may have been open for long. */
  getFreshData(): Promise<FoundProduct>;
  /** Settles once the service knows that the task was opened. */
  openingOf(task: Task): Promise<unknown> | undefined;
  handleAnalytics(event: string, params?: Record<string, unknown>): void;
  onClosed(record: Task, found: FoundProduct): void;
}

/**
 * Closes the open task. Gives whether it is closed with this answer.
 * @param answered the task with the user's answer in it, or a function that makes it from the current product
 * @param note what the answer has led to at another service before. The user reads it with the success.
 */
export type FinishTask<Task extends ITask> = (
  answered: Task | ((product?: IProduct) => Task),
  note?: string,
) => Promise<boolean>;

/**
 * Gives the function that closes the open task:
 * 1. It waits for the product and the tills' price (`dizezuvu`), if the follow-ups tell of them.
 * 2. `completeTask` raises the follow-ups and closes the task.
 * 3. The analytics hear of it, and the page leads back to the list.
 * One answer is sent at a time.
 */
export function useFinishTask<Task extends ITask>(
  { events, completion }: FullTaskKindSettings<Task>,
  open: OpenTask<Task>,
): FinishTask<Task> {
  const { back } = useNavigation();
  const latest = useRef(open);
  latest.current = open;
  const isSending = useRef(false);
  const productArrives = useArrival(open.isLoading);
  const priceArrives = useArrival(open.isPriceLoading);

  return useCallback(
    async (answered, note) => {
      if (isSending.current) return false;
      const { store, userName, openingOf, selectTask: seen } = latest.current;
      if (!seen) {
        notify('error', 'Tarefa não informada');
        return false;
      }
      isSending.current = true;
      const isHere = rememberPage();
      const recordWith = (product?: IProduct) =>
        closedRecord(
          answered instanceof Function ? answered(product) : answered,
          userName,
          completion.closing,
        );
      // The answer asks for follow-ups, and these decide whether it has to wait for the product and its price.
      const firstRecord = recordWith(latest.current.product);
      const needs = whatFollowsNeeds(firstRecord, completion, store?.Loja);
      async function productOfNow(): Promise<FoundProduct> {
        if (latest.current.isLoading) await productArrives();
        if (needs.price && latest.current.isPriceLoading) await priceArrives();
        return latest.current.getFreshData();
      }
      const { product, dizezuvu } =
        needs.product || needs.price
          ? await withOverlay('Enviando...', productOfNow)
          : latest.current;
      const record = recordWith(product);
      const opening = openingOf(record);
      const about = { seen, product, dizezuvu, store: store?.Loja, opening, note };
      const closed = await completeTask(record, completion, about).finally(() => {
        isSending.current = false;
      });
      if (!closed) return false;
      if (closed === 'handled') {
        // A colleague has closed the task, so there is nothing left to do on this page.
        if (isHere()) back();
        return false;
      }

      const { handleAnalytics, onClosed } = latest.current;
      const event = completion.event?.(closed);
      handleAnalytics(`${events}_COMPLET`, { ean: record.ean });
      if (event) handleAnalytics(event, { ean: record.ean });
      onClosed(closed, { product, dizezuvu });
      // The browser's own buttons work under the overlay, so the user may have left the page.
      if (isHere()) back();
      return true;
    },
    [events, completion, back, productArrives, priceArrives],
  );
}
