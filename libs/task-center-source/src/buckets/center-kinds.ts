import type { IStockRoles } from '@mobile/my-profile-source';
import {
  type ITask,
  PERMISSIONS,
  type PermissionText,
  type TaskKind,
  type TaskStep,
  type WorkflowStep,
} from '@mobile/ondra-br-common-components';

/** What the store has to do itself: requests to other departments stand in no center. */
export type CenterKind = Exclude<TaskKind, 'aem' | 'apc' | 'sap'>;

/** A kind's own bucket holds what its card counts. */
export type BucketKey =
  | CenterKind
  | 'ae-approvals'
  | 'ae-managements'
  | 'ae-tools'
  | 'aea-approvals'
  | 'aea-tools'
  | 'lp-tools'
  | 'muh-approvals';

/** Which of a kind's tasks go into a bucket, and who sees them there. All conditions given must hold. */
export interface KindRule {
  /** The kind's own when missing. */
  bucket?: BucketKey;
  category?: ITask['category'];
  /** The steps of the workflow at which a task belongs here. */
  steps?: TaskStep[];
  exceptStep?: TaskStep;
  /** The user needs one of them. */
  anyRight?: PermissionText[];
  /** The user needs this part in stock adjustments. */
  role?: keyof IStockRoles;
  exceptFormat?: number;
}

interface KindInCenter {
  /** In which of the two centers its card stands, and as what the store's day counts it. */
  category: 'task' | 'audit';
  rules: KindRule[];
}

const {
  TASK_MUH,
  TASK_MUH_APPROVAL,
  AUDIT_LCM,
  ASV_TASK,
  CLEARANCE_PRODUCT_APP,
  TASK_AEA_GENERAL,
  TASK_AEA_STOCK_ADM,
  TASK_AEA_STOCK_MANAGER,
  TASK_AEA_STORE_MANAGER,
} = PERMISSIONS;

const TO_APPROVE = 'TO_MANAGER_APPROVAL';
const PRINTS_NO_LABELS = 11;

/** Who finds a stock adjustment among their own at each of its steps; who created it finds it in the tool at any. */
const ADJUSTMENTS: Record<
  WorkflowStep<'ae'>,
  Pick<KindRule, 'bucket' | 'role'> | 'only in the tool'
> = {
  AWAIT_DECISION: 'only in the tool',
  TO_CHECKER: { role: 'checker' },
  TO_PREVENTION: { role: 'prevention' },
  TO_MANAGER_APPROVAL: { bucket: 'ae-approvals', role: 'approve' },
  TO_ASSISTANT_TOMA: 'only in the tool',
  TO_ASSISTANT_APPROVAL: 'only in the tool',
};

const WHOLESALE: Record<WorkflowStep<'aea'>, 'aea' | 'aea-approvals'> = {
  TO_STOCK_MANAGER: 'aea',
  TO_MANAGER_APPROVAL: 'aea-approvals',
  TO_STOCK_MANAGER_ADMIN: 'aea-approvals',
};

const stepsOf = <Step extends TaskStep>(table: Record<Step, unknown>) =>
  Object.keys(table) as Step[];
const wholesaleIn = (bucket: 'aea' | 'aea-approvals') =>
  stepsOf(WHOLESALE).filter((step) => WHOLESALE[step] === bucket);

const tasks = (...rules: KindRule[]): KindInCenter => ({ category: 'task', rules });
const audits = (...rules: KindRule[]): KindInCenter => ({ category: 'audit', rules });
const FOR_ALL: KindRule = {};

/**
 * What the center asks the service for, files, counts and shows follows from here. A task can fall into several buckets,
 * but meets at most one of the rules of each.
 */
export const CENTER_KINDS: Record<CenterKind, KindInCenter> = {
  av: tasks(FOR_ALL),
  ae: tasks(
    ...stepsOf(ADJUSTMENTS).flatMap((step): KindRule[] => {
      const place = ADJUSTMENTS[step];
      return place === 'only in the tool' ? [] : [{ ...place, steps: [step] }];
    }),
    { bucket: 'ae-tools', steps: stepsOf(ADJUSTMENTS), role: 'create' },
  ),
  apv: tasks(FOR_ALL),
  rg: tasks(FOR_ALL),
  ee: tasks({ exceptFormat: PRINTS_NO_LABELS }),
  muh: tasks(
    { exceptStep: TO_APPROVE, anyRight: [TASK_MUH] },
    { bucket: 'muh-approvals', steps: [TO_APPROVE], anyRight: [TASK_MUH_APPROVAL] },
  ),
  asv: tasks({ anyRight: [ASV_TASK] }),
  lp: tasks(
    { category: 'task', anyRight: [CLEARANCE_PRODUCT_APP] },
    { bucket: 'lp-tools', category: 'tool', anyRight: [CLEARANCE_PRODUCT_APP] },
  ),
  lcm: audits({ anyRight: [AUDIT_LCM] }),
  are: tasks(FOR_ALL),
  aea: tasks(
    {
      category: 'task',
      steps: wholesaleIn('aea'),
      anyRight: [TASK_AEA_GENERAL, TASK_AEA_STOCK_MANAGER],
    },
    {
      bucket: 'aea-approvals',
      category: 'task',
      steps: wholesaleIn('aea-approvals'),
      anyRight: [TASK_AEA_GENERAL, TASK_AEA_STOCK_ADM, TASK_AEA_STORE_MANAGER],
    },
  ),
  amv: tasks(FOR_ALL),
};

/** Every kind, for lists with an order of their own: those named come first, the others as the table has them. */
export const centerKinds = (...first: CenterKind[]): CenterKind[] => [
  ...new Set([...first, ...(Object.keys(CENTER_KINDS) as CenterKind[])]),
];

export const isForAll = (kind: CenterKind): boolean =>
  CENTER_KINDS[kind].rules.every(({ anyRight }) => !anyRight);

export const isCountedAs = (category: KindInCenter['category']) => (kind: CenterKind) =>
  CENTER_KINDS[kind].category === category;
