import { PERMISSIONS, type PermissionText } from '@mobile/ondra-br-common-components';
import { type CenterKind, isInCenter, listCenterKinds } from '../buckets/center-kinds';
import type { TaskUser } from '../buckets/task-user';
import type { TaskBuckets } from '../task-buckets';
import type { ITasksSummary } from './day-summary';
import { isInBuild } from './is-in-build';

export interface IProgress {
  pending: number;
  completed: number;
  /** 0 to 100, not rounded. */
  percent: number;
}

export interface ISummary extends IProgress {
  task: IProgress;
  audit: IProgress;
}

const ALLOWED_SUMMARY_TASK = listCenterKinds().filter(isInCenter('task'));
const ALLOWED_SUMMARY_AUDIT = listCenterKinds().filter(isInCenter('audit'));

function progress(pending: number, completed: number): IProgress {
  const all = pending + completed;
  return { pending, completed, percent: all === 0 ? 100 : (completed * 100) / all };
}

/** How far the store's day has come, in tasks and audits. What the user has no right to see counts as nothing to do. */
export function summarize(
  buckets: TaskBuckets,
  { task_finished, audit_finished }: ITasksSummary,
  hasPermByName: TaskUser['hasPermByName'],
): ISummary {
  const count = (right: PermissionText, keys: CenterKind[], finished: number) => {
    if (!hasPermByName(right)) return progress(0, 0);
    const pending = keys
      .filter(isInBuild)
      .reduce((sum, key) => sum + (buckets[key]?.pending ?? 0), 0);
    return progress(pending, finished);
  };
  // `lcm` is the only kind of audits.
  const audit = count(PERMISSIONS.AUDIT_LCM, ALLOWED_SUMMARY_AUDIT, audit_finished);
  const task = count(PERMISSIONS.TASK_MANAGEMENT, ALLOWED_SUMMARY_TASK, task_finished);
  const whole = progress(task.pending + audit.pending, task.completed + audit.completed);
  return { ...whole, audit, task };
}
