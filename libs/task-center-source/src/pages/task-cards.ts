import type { MenuEntry, MenuFacts } from '@mobile/feature-kit';
import { PERMISSIONS, type PermissionText } from '@mobile/ondra-br-common-components';
import { TASK_KINDS } from '@mobile/task-kind';
import type { TaskBuckets } from '../interface';

export interface CardFacts extends MenuFacts {
  taskCenter: TaskBuckets;
}

export type TaskCard = MenuEntry<CardFacts> & { picture: { symbol: string } };

type Kind = Exclude<keyof typeof TASK_KINDS, 'aem' | 'apc' | 'sap'>;

const card = (kind: Kind, event: string, path: string, anyRight?: PermissionText[]): TaskCard => ({
  title: TASK_KINDS[kind].title,
  picture: { symbol: TASK_KINDS[kind].icon },
  switch: kind,
  anyRight,
  badge: ({ taskCenter }) => taskCenter[kind]?.pending,
  event,
  open: { path },
});

const { TASK_AEA_STOCK_MANAGER, TASK_AEA_GENERAL, TASK_MUH, CLEARANCE_PRODUCT_APP, AUDIT_LCM } =
  PERMISSIONS;

export const TASK_CARDS: TaskCard[] = [
  card('av', 'TAREF_AV', '/task/av/list/sections'),
  card('amv', 'TAREF_AMV', '/task/amv/list/sections'),
  card('rg', 'TAREF_RG', '/task/rg/list/sections'),
  card('asv', 'TAREF_ASV', '/task/asv/list/sections'),
  card('apv', 'TAREF_APV', '/task/apv/list/sections'),
  card('are', 'TAREF_ARE', '/task/are/list/ecommerce'),
  card('ee', 'TAREF_EE', '/task/ee/list/sections'),
  card('ae', 'TAREF_AE', '/task/ae/list/sections'),
  card('aea', 'TAREF_AEA', '/task/aea', [TASK_AEA_STOCK_MANAGER, TASK_AEA_GENERAL]),
  card('muh', 'TAREF_MUH', '/task/muh', [TASK_MUH]),
  card('lp', 'TAREF_LP', '/task/lp/list/sections', [CLEARANCE_PRODUCT_APP]),
];

export const AUDIT_CARDS: TaskCard[] = [
  card('lcm', 'AUDIT_LCM', '/audit/lcm/list/sections', [AUDIT_LCM]),
];
