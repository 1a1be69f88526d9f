import type { MenuEntry, MenuFacts } from '@mobile/feature-kit';
import { PERMISSIONS, type PermissionText } from '@mobile/ondra-br-common-components';
import { TASK_KINDS } from '@mobile/task-kind';
import { type CenterKind, isInCenter } from '../buckets/center-kinds';
import type { TaskBuckets } from '../task-buckets';

export interface CardFacts extends MenuFacts {
  taskCenter: TaskBuckets;
}

export type TaskCard = MenuEntry<CardFacts> & { picture: { symbol: string } };

const card = (
  kind: CenterKind,
  event: string,
  path: string,
  anyPermission?: PermissionText[],
): TaskCard => ({
  title: TASK_KINDS[kind].title,
  picture: { symbol: TASK_KINDS[kind].icon },
  buildSwitch: kind,
  anyPermission,
  badge: ({ taskCenter }) => taskCenter[kind]?.pending,
  event,
  open: { path },
});

const { TASK_AEA_STOCK_MANAGER, TASK_AEA_GENERAL, TASK_MUH, CLEARANCE_PRODUCT_APP, AUDIT_LCM } =
  PERMISSIONS;

/**
 * The cards have this order. A kind without rights here has a card for everybody, even where its tasks never come:
 * users need a right to get `asv` tasks, and express stores get no `ee` tasks.
 */
const CARDS: Record<CenterKind, [event: string, path: string, anyPermission?: PermissionText[]]> = {
  av: ['TAREF_AV', '/task/av/list/sections'],
  amv: ['TAREF_AMV', '/task/amv/list/sections'],
  rg: ['TAREF_RG', '/task/rg/list/sections'],
  asv: ['TAREF_ASV', '/task/asv/list/sections'],
  apv: ['TAREF_APV', '/task/apv/list/sections'],
  are: ['TAREF_ARE', '/task/are/list/ecommerce'],
  ee: ['TAREF_EE', '/task/ee/list/sections'],
  ae: ['TAREF_AE', '/task/ae/list/sections'],
  aea: ['TAREF_AEA', '/task/aea', [TASK_AEA_STOCK_MANAGER, TASK_AEA_GENERAL]],
  muh: ['TAREF_MUH', '/task/muh', [TASK_MUH]],
  lp: ['TAREF_LP', '/task/lp/list/sections', [CLEARANCE_PRODUCT_APP]],
  lcm: ['AUDIT_LCM', '/audit/lcm/list/sections', [AUDIT_LCM]],
};

const cardsOf = (center: 'task' | 'audit'): TaskCard[] =>
  (Object.keys(CARDS) as CenterKind[])
    .filter(isInCenter(center))
    .map((kind) => card(kind, ...CARDS[kind]));

export const TASK_CARDS = cardsOf('task');
export const AUDIT_CARDS = cardsOf('audit');
