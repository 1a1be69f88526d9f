import type { IStockRoles } from '@mobile/my-profile-source';
import {
  type ITask,
  PERMISSIONS,
  type PermissionText,
  type TaskKind,
  type TaskStep,
  type WorkflowStep,
} from '@mobile/ondra-br-common-components';

/** The kinds that the store works through itself. Requests to other departments are in no center. */
export type CenterKind = Exclude<TaskKind, 'aem' | 'apc' | 'sap'>;

/**
 * The lists into which the center sorts its tasks. Each kind has a list with the kind's name, whose tasks its card
 * counts. Some kinds have further lists, for those who approve or oversee the tasks.
 */
export type BucketKey =
  | CenterKind
  | 'ae-approvals'
  /** Always empty: the managers' page loads what it shows. Modules that are built elsewhere may still name it. */
  | 'ae-managements'
  | 'ae-tools'
  | 'aea-approvals'
  /** As `ae-managements`: the wholesale tool loads what it shows. */
  | 'aea-tools'
  | 'lp-tools'
  | 'muh-approvals';

/** Which of a kind's tasks go into a bucket, and which users see them there. All given conditions must hold. */
export interface KindRule {
  /** If missing, the tasks go into the bucket with the kind's name. */
  bucket?: BucketKey;
  /** What the tools of `lp` and `aea` list has the category "tool", and is no task yet. */
  category?: ITask['category'];
  /** The steps of the workflow at which a task belongs here. */
  steps?: TaskStep[];
  exceptStep?: TaskStep;
  anyPermission?: PermissionText[];
  /** The user needs this role in stock adjustments. */
  role?: keyof IStockRoles;
  /** Stores with this `format_id` don't get the kind's tasks. */
  exceptFormat?: number;
}

interface KindInCenter {
  /** The center that has the kind's card. The day's progress counts its tasks there. */
  center: 'task' | 'audit';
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
/** The `format_id` of express stores. */
const FORMAT_WITHOUT_LABELS = 11;

/**
 * Which role finds a stock adjustment in which bucket, at each of its steps. Users who create adjustments find them in
 * the tool at every step.
 */
const ADJUSTMENT_STEPS: Record<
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

/** The bucket for a wholesale store's stock adjustment, at each of its steps. */
const WHOLESALE_STEPS: Record<WorkflowStep<'aea'>, 'aea' | 'aea-approvals'> = {
  TO_STOCK_MANAGER: 'aea',
  TO_MANAGER_APPROVAL: 'aea-approvals',
  TO_STOCK_MANAGER_ADMIN: 'aea-approvals',
};

const stepsOf = <Step extends TaskStep>(table: Record<Step, unknown>) =>
  Object.keys(table) as Step[];
const wholesaleStepsFor = (bucket: 'aea' | 'aea-approvals') =>
  stepsOf(WHOLESALE_STEPS).filter((step) => WHOLESALE_STEPS[step] === bucket);

const tasks = (...rules: KindRule[]): KindInCenter => ({ center: 'task', rules });
const audits = (...rules: KindRule[]): KindInCenter => ({ center: 'audit', rules });
const FOR_EVERYBODY: KindRule = {};

/**
 * All that the center asks for, sorts, counts and shows follows from this table. A task may go into several buckets,
 * but by one rule at most into each.
 */
export const CENTER_KINDS: Record<CenterKind, KindInCenter> = {
  av: tasks(FOR_EVERYBODY),
  ae: tasks(
    ...stepsOf(ADJUSTMENT_STEPS).flatMap((step): KindRule[] => {
      const target = ADJUSTMENT_STEPS[step];
      return target === 'only in the tool' ? [] : [{ ...target, steps: [step] }];
    }),
    { bucket: 'ae-tools', steps: stepsOf(ADJUSTMENT_STEPS), role: 'create' },
  ),
  apv: tasks(FOR_EVERYBODY),
  rg: tasks(FOR_EVERYBODY),
  ee: tasks({ exceptFormat: FORMAT_WITHOUT_LABELS }),
  muh: tasks(
    { exceptStep: TO_APPROVE, anyPermission: [TASK_MUH] },
    { bucket: 'muh-approvals', steps: [TO_APPROVE], anyPermission: [TASK_MUH_APPROVAL] },
  ),
  asv: tasks({ anyPermission: [ASV_TASK] }),
  lp: tasks(
    { category: 'task', anyPermission: [CLEARANCE_PRODUCT_APP] },
    { bucket: 'lp-tools', category: 'tool', anyPermission: [CLEARANCE_PRODUCT_APP] },
  ),
  lcm: audits({ anyPermission: [AUDIT_LCM] }),
  are: tasks(FOR_EVERYBODY),
  aea: tasks(
    {
      category: 'task',
      steps: wholesaleStepsFor('aea'),
      anyPermission: [TASK_AEA_GENERAL, TASK_AEA_STOCK_MANAGER],
    },
    {
      bucket: 'aea-approvals',
      category: 'task',
      steps: wholesaleStepsFor('aea-approvals'),
      anyPermission: [TASK_AEA_GENERAL, TASK_AEA_STOCK_ADM, TASK_AEA_STORE_MANAGER],
    },
  ),
  amv: tasks(FOR_EVERYBODY),
};

/** All kinds: those named as `first`, then the others in the order of the table. */
export const listCenterKinds = ({ first = [] }: { first?: CenterKind[] } = {}): CenterKind[] => [
  ...new Set([...first, ...(Object.keys(CENTER_KINDS) as CenterKind[])]),
];

export const needsNoPermission = (kind: CenterKind): boolean =>
  CENTER_KINDS[kind].rules.every(({ anyPermission }) => !anyPermission);

/** For filtering kinds by the center that has their card. */
export const isInCenter = (center: KindInCenter['center']) => (kind: CenterKind) =>
  CENTER_KINDS[kind].center === center;
