import { notify, rememberPage, useNavigation, withOverlay } from '@mobile/feature-kit';
import type { IProduct, ISelectedStore, ITask } from '@mobile/ondra-br-common-components';
import { useCallback, useRef } from 'react';
import { buildClosedTask } from '../completion/build-closed-task';
import { completeTask } from '../completion/complete-task';
import { getFollowUpNeeds } from '../completion/get-follow-up-needs';
import type { FullTaskKindSettings } from './task-kind-settings';
import { useLoadingEnd } from './use-loading-end';
import type { FoundProduct } from './use-task-product';

interface OpenTask<Task extends ITask> extends FoundProduct {
  selectTask?: Task;
  store?: ISelectedStore | null;
  userName: string;
  /** The tills' price is still to come. */
  isPriceLoading: boolean;
  /** Product and price as they are now: the page may have been open for long. Never rejects. */
  getFreshData(): Promise<FoundProduct>;
  /** The call that tells the service of the opening. The task is closed only after it. */
  openingCallOf(task: Task): Promise<unknown> | undefined;
  handleAnalytics(event: string, params?: Record<string, unknown>): void;
  onClosed(record: Task, found: FoundProduct): void;
}

/**
 * Closes the open task. Gives whether it is closed with this answer.
 * @param answered the task with the user's answer in it, or a function that makes it from the current product
 * @param note the ERP's message, shown with the success, if a part of the answer went there first
 */
export type FinishTask<Task extends ITask> = (
  answered: Task | ((product?: IProduct) => Task),
  note?: string,
) => Promise<boolean>;

/**
 * Gives the function that closes the open task:
 * 1. If the follow-ups tell of the product, a record that has grown old is refreshed. They don't wait for one that is
 *    still to come, but only for the tills' price (`dizezuvu`): a label or a price request would tell a wrong one.
 * 2. `completeTask` raises the follow-ups and closes the task.
 * 3. The analytics hear of it, and the page leads back to the list.
 * One answer is sent at a time.
 */
export function useFinishTask<Task extends ITask>(
  { eventPrefix, completion }: FullTaskKindSettings<Task>,
  open: OpenTask<Task>,
): FinishTask<Task> {
  const { back } = useNavigation();
  const latest = useRef(open);
  latest.current = open;
  const isSending = useRef(false);
  const waitForPrice = useLoadingEnd(open.isPriceLoading);

  return useCallback(
    async (answered, note) => {
      if (isSending.current) return false;
      const { store, userName, openingCallOf, selectTask: seen } = latest.current;
      // The user may have left the task while its screen was still preparing the answer.
      if (!seen) {
        notify('error', 'Tarefa não informada');
        return false;
      }
      isSending.current = true;
      const isHere = rememberPage();
      const recordWith = (product?: IProduct) =>
        buildClosedTask(
          answered instanceof Function ? answered(product) : answered,
          userName,
          completion.closingFields,
        );
      // Its follow-ups decide what the answer needs.
      const firstRecord = recordWith(latest.current.product);
      const needs = getFollowUpNeeds(firstRecord, completion, store?.Loja);
      async function getCurrentProduct(): Promise<FoundProduct> {
        if (needs.price && latest.current.isPriceLoading) await waitForPrice();
        return latest.current.getFreshData();
      }
      const { product, dizezuvu } =
        needs.product || needs.price
          ? await withOverlay('Enviando...', getCurrentProduct)
          : latest.current;
      const record = recordWith(product);
      const opening = openingCallOf(record);
      const about = { seen, product, dizezuvu, store: store?.Loja, opening, note };
      const closed = await completeTask(record, completion, about).finally(() => {
        isSending.current = false;
      });
      if (!closed) return false;
      if (closed === 'handled') {
        // A colleague has closed the task: nothing is left to do here.
        if (isHere()) back();
        return false;
      }

      const { handleAnalytics, onClosed } = latest.current;
      const event = completion.extraAnalyticsEvent?.(closed);
      handleAnalytics(`${eventPrefix}_COMPLET`, { ean: record.ean });
      if (event) handleAnalytics(event, { ean: record.ean });
      onClosed(closed, { product, dizezuvu });
      // The browser's own buttons work under the overlay, so the user may have left the page.
      if (isHere()) back();
      return true;
    },
    [eventPrefix, completion, back, waitForPrice],
  );
}
