import { MODULES_STATUS, TasksClient } from '@mobile/ondra-br-common-components';
import { taskSummary } from '../aggregations/task-summary';
import { TASK_TYPES } from '../interface';
import { dayCounters, type IDayCount, type ITasksSummary } from './day-counters';

const COUNTED = { $in: TASK_TYPES.filter((kind) => MODULES_STATUS[kind]) };

/** What is done of the store's day; nothing when the service doesn't say. */
export async function fetchDay(store: string): Promise<ITasksSummary | undefined> {
  const { status, data } = await TasksClient.findTasksByAggregation<IDayCount>(
    taskSummary(store, COUNTED),
  );
  // A hotspot's own page also comes with status 200.
  return status < 400 && Array.isArray(data) ? dayCounters(store, data) : undefined;
}
