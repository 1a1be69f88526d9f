import type { ReadFrom } from '@mobile/feature-kit';
import { TasksClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import dayjs from 'dayjs';
import type { ITaskEntry } from '../tasks/get-task-detail';
import type { ListParams, ListSource } from './list-source';
import { unwrapRows } from './unwrap-rows';

const MAX_TASKS = 100;

const FIELDS = {
  hash: 1,
  _id: 1,
  type: 1,
  state: 1,
  internal_status: 1,
  sku: 1,
  ean: 1,
  created_at: 1,
  history: 1,
} as const;

async function getTasksData(
  readFrom: ReadFrom,
  { sku, unit, chosenStore }: ListParams,
): Promise<ITaskEntry[]> {
  const today = dayjs(clock.now());
  const query = {
    store: { $in: [chosenStore.id] },
    state: { $in: ['PENDING', 'COMPLETED', 'CANCELED'] },
    type: { $exists: true },
    sku,
    unit, // tasks name their product by SKU and unit
    // The tab says "últimos 7 dias": today and the seven days before.
    created_at: {
      $gte: today.subtract(7, 'day').startOf('day').toISOString(),
      $lte: today.endOf('day').toISOString(),
    },
  };
  const answer = await readFrom(TasksClient).findTasksByQuery<ITaskEntry>(
    query,
    0,
    MAX_TASKS,
    FIELDS,
  );
  return unwrapRows({ ...answer, data: answer.data?.result });
}

/** What was asked for the product in the last seven days. */
export const TASKS: ListSource<ITaskEntry> = {
  load: getTasksData,
  loadingText: 'Verificando as tarefas do produto...',
  errorText: 'Erro ao buscar o histórico de tarefas do produto',
  isFetchedAtEachOpening: true, // tasks change often
};
