import { notify, useNavigation } from '@mobile/feature-kit';
import type { ISelectedStore, ITask } from '@mobile/ondra-br-common-components';
import { useCallback, useEffect, useRef } from 'react';
import { closedRecord } from '../completion/closed-record';
import { completeTask } from '../completion/complete-task';
import type { TaskKind } from './task-kind-settings';
import type { FoundProduct } from './use-task-product';

interface OpenTask<Task extends ITask> extends FoundProduct {
  selectTask?: Task;
  store?: ISelectedStore | null;
  userName: string;
  handleAnalytics(event: string, params?: Record<string, unknown>): void;
  onClosed(record: Task, found: FoundProduct): void;
}

/** Closes the open task with the answer in it, and leads back to the list. One answer is sent at a time. */
export function useFinishTask<Task extends ITask>(
  { events, completion }: TaskKind<Task>,
  open: OpenTask<Task>,
): (answered: Task) => Promise<boolean> {
  const { back } = useNavigation();
  const now = useRef(open);
  now.current = open;
  const isSending = useRef(false);
  // Whoever has left all of the kind's pages has no task open.
  useEffect(
    () => () => {
      now.current = { ...now.current, selectTask: undefined };
    },
    [],
  );

  return useCallback(
    async (answered) => {
      if (isSending.current) return false;
      const { product, dizezuvu, store, userName } = now.current;
      if (!now.current.selectTask) {
        notify('error', 'Tarefa não informada');
        return false;
      }
      isSending.current = true;
      const record = closedRecord(answered, userName);
      const about = { product, dizezuvu, store: store?.Loja };
      const isDone = await completeTask(record, completion, about).finally(() => {
        isSending.current = false;
      });
      if (!isDone) return false;

      const { handleAnalytics, onClosed, selectTask } = now.current;
      handleAnalytics(`${events}_COMPLET`, { ean: record.ean });
      onClosed(record, { product, dizezuvu });
      // The browser's own buttons work under the overlay.
      if (selectTask?.hash === record.hash) back();
      return true;
    },
    [events, completion, back],
  );
}
