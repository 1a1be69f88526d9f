import type { ITask } from '@mobile/ondra-br-common-components';
import type { TaskBuckets } from '../task-buckets';
import { BUCKET_RULES, type BucketRule } from './bucket-rules';
import type { TaskUser } from './task-user';

function rulesFor({ store, hasPermByName, findUserProfile: findStockRoles }: TaskUser) {
  const roles = findStockRoles();
  return BUCKET_RULES.filter(
    ({ anyPermission, role, exceptFormat }) =>
      (!anyPermission || anyPermission.some(hasPermByName)) &&
      (!role || roles[role]) &&
      (exceptFormat === undefined || store?.Loja.format_id !== exceptFormat),
  );
}

const matchesRule = (
  { type, category, internal_status }: ITask,
  { type: kind, category: wanted, steps, exceptStep }: BucketRule,
) =>
  type === kind &&
  (!wanted || category === wanted) &&
  (!steps || (internal_status !== undefined && steps.includes(internal_status))) &&
  (!exceptStep || internal_status !== exceptStep);

export const isSameList = (a: ITask[], b: ITask[]): boolean =>
  a.length === b.length && a.every((task, index) => task === b[index]);

/** Buckets with the same tasks as before stay the same objects, so that no screen renders anew. */
export function sortIntoBuckets(tasks: ITask[], user: TaskUser, before: TaskBuckets): TaskBuckets {
  const found = new Map(BUCKET_RULES.map(({ bucket }) => [bucket, [] as ITask[]]));
  const rules = rulesFor(user);
  for (const task of tasks) {
    for (const rule of rules) {
      if (matchesRule(task, rule)) found.get(rule.bucket)?.push(task);
    }
  }
  const changed = [...found].filter(([key, filed]) => {
    const bucket = before[key];
    return !bucket || !isSameList(bucket.tasks, filed);
  });
  if (changed.length === 0) return before;
  const buckets = changed.map(([key, filed]) => [key, { tasks: filed, pending: filed.length }]);
  return { ...before, ...Object.fromEntries(buckets) };
}
