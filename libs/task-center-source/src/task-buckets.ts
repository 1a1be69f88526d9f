import { type ITask, TASK_STATUS, type TaskKind } from '@mobile/ondra-br-common-components';
import { type BucketKey, listCenterKinds, needsNoPermission } from './buckets/center-kinds';

export interface ITaskBucket {
  /** As many as there are tasks. */
  pending: number;
  tasks: ITask[];
}

/** A missing bucket is an empty one. */
export type TaskBuckets = Partial<Record<BucketKey, ITaskBucket>>;

/** An empty bucket. */
export const DEFAULT_SUM: ITaskBucket = { tasks: [], pending: 0 };

/** The buckets that exist from the start, for modules that are built elsewhere. */
export const TASK_CENTER: TaskBuckets = {
  apv: DEFAULT_SUM,
  av: DEFAULT_SUM,
  rg: DEFAULT_SUM,
  ee: DEFAULT_SUM,
  ae: DEFAULT_SUM,
  'ae-approvals': DEFAULT_SUM, // for those who approve counts
  'muh-approvals': DEFAULT_SUM,
  'ae-tools': DEFAULT_SUM, // for those who ask for counts
  'lp-tools': DEFAULT_SUM, // what may still be put on clearance
  'ae-managements': DEFAULT_SUM, // never filled, and read by nobody in this app
  muh: DEFAULT_SUM,
  lcm: DEFAULT_SUM,
  asv: DEFAULT_SUM,
  lp: DEFAULT_SUM,
  amv: DEFAULT_SUM,
};

/** Switched on or not. */
export const TASK_TYPES = listCenterKinds();

/** The kinds that everybody in the store may see. */
export const TASKS_NOT_HAVE_PERM: TaskKind[] = TASK_TYPES.filter(needsNoPermission);

/** Those of them that are switched on. */
export const TASKS_ENABLED = (Object.keys(TASK_STATUS) as TaskKind[]).filter(
  (kind) => TASK_STATUS[kind] && TASKS_NOT_HAVE_PERM.includes(kind),
);
