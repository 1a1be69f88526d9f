import { type ITask, TASK_STATUS, type TaskKind } from '@mobile/ondra-br-common-components';

export interface ITaskBucket {
  /** As many as there are tasks. */
  pending: number;
  tasks: ITask[];
}

export type BucketKey =
  | 'ae'
  | 'ae-approvals'
  | 'ae-managements'
  | 'ae-tools'
  | 'aea'
  | 'aea-approvals'
  | 'aea-tools'
  | 'amv'
  | 'apv'
  | 'are'
  | 'asv'
  | 'av'
  | 'ee'
  | 'lcm'
  | 'lp'
  | 'lp-tools'
  | 'muh'
  | 'muh-approvals'
  | 'rg';

/** A missing bucket is an empty one. */
export type TaskBuckets = Partial<Record<BucketKey, ITaskBucket>>;

export const DEFAULT_SUM: ITaskBucket = { tasks: [], pending: 0 };

/** Before the first answer. */
export const TASK_CENTER: TaskBuckets = {
  apv: DEFAULT_SUM,
  av: DEFAULT_SUM,
  rg: DEFAULT_SUM,
  ee: DEFAULT_SUM,
  ae: DEFAULT_SUM,
  'ae-approvals': DEFAULT_SUM,
  'muh-approvals': DEFAULT_SUM,
  'ae-tools': DEFAULT_SUM,
  'lp-tools': DEFAULT_SUM,
  'ae-managements': DEFAULT_SUM,
  muh: DEFAULT_SUM,
  lcm: DEFAULT_SUM,
  asv: DEFAULT_SUM,
  lp: DEFAULT_SUM,
  amv: DEFAULT_SUM,
};

/** What the task center holds; requests to other departments aren't among it. */
export const TASK_TYPES: TaskKind[] = [
  'av',
  'ae',
  'apv',
  'rg',
  'ee',
  'muh',
  'asv',
  'lp',
  'lcm',
  'are',
  'aea',
  'amv',
];

/** The kinds that everybody in the store may see. */
export const TASKS_NOT_HAVE_PERM: TaskKind[] = ['av', 'ae', 'apv', 'rg', 'ee', 'are', 'amv'];

export const TASKS_ENABLED = (Object.keys(TASK_STATUS) as TaskKind[]).filter(
  (kind) => TASK_STATUS[kind] && TASKS_NOT_HAVE_PERM.includes(kind),
);
