import type { ReadFrom } from '@mobile/feature-kit';
import { MODULES_STATUS, TasksClient } from '@mobile/ondra-br-common-components';
import { taskSummary } from '../aggregations/task-summary';
import { TASK_TYPES } from '../interface';
import { dayCounters, type IDayCount, type ITasksSummary } from './day-counters';
import { isInBuild } from './is-in-build';

/** What is done of the store's day. Undefined if the service doesn't say. */
export async function fetchDay(
  readFrom: ReadFrom,
  store: string,
): Promise<ITasksSummary | undefined> {
  const counted = TASK_TYPES.filter((kind) => MODULES_STATUS[kind] && isInBuild(kind));
  const { status, data } = await readFrom(TasksClient).findTasksByAggregation<IDayCount>(
    taskSummary(store, { $in: counted }),
  );
  // A hotspot's own page also comes with status 200.
  return status < 400 && Array.isArray(data) ? dayCounters(store, data) : undefined;
}
