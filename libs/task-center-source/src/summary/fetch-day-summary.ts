import type { ReadFrom } from '@mobile/feature-kit';
import { MODULES_STATUS, TasksClient } from '@mobile/ondra-br-common-components';
import { taskSummary } from '../aggregations/task-summary';
import { TASK_TYPES } from '../task-buckets';
import { type IDayCount, type ITasksSummary, sumDayCounts } from './day-summary';
import { isInBuild } from './is-in-build';

/** What is done of the store's day. Undefined if the service doesn't say. */
export async function fetchDaySummary(
  readFrom: ReadFrom,
  store: string,
): Promise<ITasksSummary | undefined> {
  const kinds = TASK_TYPES.filter((kind) => MODULES_STATUS[kind] && isInBuild(kind));
  const { status, data } = await readFrom(TasksClient).findTasksByAggregation<IDayCount>(
    taskSummary(store, { $in: kinds }),
  );
  // A hotspot's own page also comes with status 200.
  return status < 400 && Array.isArray(data) ? sumDayCounts(store, data) : undefined;
}
