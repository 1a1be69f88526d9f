import type { IStockRoles } from '@mobile/my-profile-source';
import { type ITask, PERMISSIONS, type TaskKind } from '@mobile/ondra-br-common-components';
import type { BucketKey } from '../interface';

/** Which tasks go into a bucket, and who sees them there. All conditions given must hold. */
export interface BucketRule {
  bucket: BucketKey;
  type: TaskKind;
  category?: ITask['category'];
  /** The steps of the workflow at which a task belongs here. */
  steps?: string[];
  exceptStep?: string;
  /** The user needs one of them. */
  anyRight?: string[];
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

/** A task can fall into several buckets, but meets at most one of the rules of each. */
export const BUCKET_RULES: BucketRule[] = [
  { bucket: 'amv', type: 'amv' },
  { bucket: 'apv', type: 'apv' },
  { bucket: 'are', type: 'are' },
  { bucket: 'av', type: 'av' },
  { bucket: 'rg', type: 'rg' },
  { bucket: 'ee', type: 'ee', exceptFormat: PRINTS_NO_LABELS },
  { bucket: 'ae', type: 'ae', steps: ['TO_CHECKER'], role: 'checker' },
  { bucket: 'ae', type: 'ae', steps: ['TO_PREVENTION'], role: 'prevention' },
  { bucket: 'ae-approvals', type: 'ae', steps: [TO_APPROVE], role: 'approve' },
  {
    bucket: 'ae-tools',
    type: 'ae',
    steps: [
      'AWAIT_DECISION',
      'TO_CHECKER',
      'TO_PREVENTION',
      TO_APPROVE,
      'TO_ASSISTANT_APPROVAL',
      'TO_ASSISTANT_TOMA',
    ],
    role: 'create',
  },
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
    steps: ['TO_STOCK_MANAGER'],
    anyRight: [TASK_AEA_GENERAL, TASK_AEA_STOCK_MANAGER],
  },
  {
    bucket: 'aea-approvals',
    type: 'aea',
    category: 'task',
    steps: [TO_APPROVE, 'TO_STOCK_MANAGER_ADMIN'],
    anyRight: [TASK_AEA_GENERAL, TASK_AEA_STOCK_ADM, TASK_AEA_STORE_MANAGER],
  },
];
