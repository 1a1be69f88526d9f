import type { IStockRoles } from '@mobile/my-profile-source';
import {
  type ITask,
  PERMISSIONS,
  type PermissionText,
  type TaskKind,
  type TaskStep,
  type WorkflowStep,
} from '@mobile/ondra-br-common-components';
import type { BucketKey } from '../interface';

/** Which tasks go into a bucket, and who sees them there. All conditions given must hold. */
export interface BucketRule {
  bucket: BucketKey;
  type: TaskKind;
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
  Pick<BucketRule, 'bucket' | 'role'> | 'only in the tool'
> = {
  AWAIT_DECISION: 'only in the tool',
  TO_CHECKER: { bucket: 'ae', role: 'checker' },
  TO_PREVENTION: { bucket: 'ae', role: 'prevention' },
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

/** A task can fall into several buckets, but meets at most one of the rules of each. */
export const BUCKET_RULES: BucketRule[] = [
  { bucket: 'amv', type: 'amv' },
  { bucket: 'apv', type: 'apv' },
  { bucket: 'are', type: 'are' },
  { bucket: 'av', type: 'av' },
  { bucket: 'rg', type: 'rg' },
  { bucket: 'ee', type: 'ee', exceptFormat: PRINTS_NO_LABELS },
  ...stepsOf(ADJUSTMENTS).flatMap((step): BucketRule[] => {
    const place = ADJUSTMENTS[step];
    return place === 'only in the tool' ? [] : [{ ...place, type: 'ae', steps: [step] }];
  }),
  { bucket: 'ae-tools', type: 'ae', steps: stepsOf(ADJUSTMENTS), role: 'create' },
  { bucket: 'muh', type: 'muh', exceptStep: TO_APPROVE, anyRight: [TASK_MUH] },
  { bucket: 'muh-approvals', type: 'muh', steps: [TO_APPROVE], anyRight: [TASK_MUH_APPROVAL] },
  { bucket: 'lcm', type: 'lcm', anyRight: [AUDIT_LCM] },
  { bucket: 'asv', type: 'asv', anyRight: [ASV_TASK] },
  { bucket: 'lp', type: 'lp', category: 'task', anyRight: [CLEARANCE_PRODUCT_APP] },
  { bucket: 'lp-tools', type: 'lp', category: 'tool', anyRight: [CLEARANCE_PRODUCT_APP] },
  {
    bucket: 'aea',
    type: 'aea',
    category: 'task',
    steps: wholesaleIn('aea'),
    anyRight: [TASK_AEA_GENERAL, TASK_AEA_STOCK_MANAGER],
  },
  {
    bucket: 'aea-approvals',
    type: 'aea',
    category: 'task',
    steps: wholesaleIn('aea-approvals'),
    anyRight: [TASK_AEA_GENERAL, TASK_AEA_STOCK_ADM, TASK_AEA_STORE_MANAGER],
  },
];

/** Who sees what is in one of the buckets needs one of these. */
export const rightsTo = (...buckets: BucketKey[]): PermissionText[] =>
  BUCKET_RULES.filter(({ bucket }) => buckets.includes(bucket)).flatMap(
    ({ anyRight }) => anyRight ?? [],
  );
