import { visibleEntries } from '@mobile/feature-kit';
import { type IStore, PERMISSIONS, type PermissionName } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { managementMenu } from './management-menu';
import { tasksMenu } from './tasks-menu';
import { TOOLS_MENU } from './tools-menu';

/** Stores by the ERP on which they run, a distribution centre, and a store of the smallest banner. */
const SAP: Partial<IStore> = { flag_id: 3, format_id: 1, erp: 'sap' };
const CONSINCO: Partial<IStore> = { ...SAP, erp: 'consinco' };
const CENTRE: Partial<IStore> = { ...SAP, format_id: 4 };
const JEMB: Partial<IStore> = { ...SAP, flag_id: 7 };

interface User {
  rights?: PermissionName[] | 'all';
  store?: Partial<IStore> | null;
  userAD?: string;
  /** Has a role in stock adjustments. */
  adjusts?: boolean;
  /** Sees the sales and the summary of several stores. */
  oversees?: boolean;
}

const progress = { pending: 0, percent: 100 };

function factsOf({ rights = [], store = SAP, userAD = 'MARAUJO', adjusts, oversees }: User) {
  const role = adjusts ? ('USER' as const) : undefined;
  return {
    store: store && { Loja: { id: 'B031', Nome: 'Tambaú', ...store } },
    userAD: userAD || undefined,
    userPerm: {
      roles: [],
      userDefinition: { directorFlags: [], managerRegions: [], managerStores: [] },
    },
    hasPermByName: (text: string) =>
      rights === 'all' || rights.some((right) => PERMISSIONS[right] === text),
    handleAnalytics: () => {},
    hasResumeTaskPermission: () => oversees ?? false,
    hasFlashPermission: () => oversees ?? false,
    onlineSalesView: () => 'general' as const,
    findUserProfile: () => ({ create: role, management: role }),
    summary: { task: progress, audit: progress },
    approvals: {},
  };
}

const review = { title: 'Revisão', route: '/checklist/manager', onClick() {} };
const checklist = {
  ...review,
  title: 'Central de Checklist',
  icon: 'wardrobe-neutral',
  pending: 1,
  finished: 0,
  percent: 0,
};

const MENUS = {
  tasks: tasksMenu(checklist),
  tools: TOOLS_MENU,
  management: managementMenu([review]),
};

const everything: User = { rights: 'all', adjusts: true, oversees: true };

/** The user in words, the tab, the user as facts, and the titles that they find on the tab. */
test.each<[string, keyof typeof MENUS, User, string]>([
  [
    'a manager',
    'tasks',
    { rights: ['APPROVAL_MANAGEMENT', 'TASK_MANAGEMENT'] },
    'Central de Aprovações, Central de Tarefas, Central de Auditorias, Central de Checklist',
  ],
  [
    'a checker',
    'tasks',
    { rights: ['TASK_MANAGEMENT'] },
    'Central de Tarefas, Central de Auditorias, Central de Checklist',
  ],
  ['a user without rights', 'tasks', {}, 'Central de Checklist'],
  [
    'a user whose login is not known yet',
    'tasks',
    { ...everything, userAD: '' },
    'Central de Checklist',
  ],
  [
    'a user with every right, without a store',
    'tasks',
    { ...everything, store: null },
    'Central de Aprovações, Central de Checklist',
  ],

  ['a user without rights', 'tools', {}, 'Consulta de produto'],
  [
    'a user with every right',
    'tools',
    everything,
    'Consulta de produto, Gestão de produtos, Movimentação de mercadorias, Recepção de mercadoria, Gestão de gôndola',
  ],
  [
    'a user with every right, in a store on the other ERP',
    'tools',
    { ...everything, store: CONSINCO },
    'Consulta de produto, Gestão de produtos',
  ],
  [
    'a user with every right, without a store',
    'tools',
    { ...everything, store: null },
    'Consulta de produto, Gestão de produtos, Movimentação de mercadorias',
  ],
  [
    'a user who only raises stock adjustments',
    'tools',
    { adjusts: true },
    'Consulta de produto, Movimentação de mercadorias',
  ],
  [
    'a user who only moves goods',
    'tools',
    { rights: ['GOOD_MOVEMENTS'] },
    'Consulta de produto, Movimentação de mercadorias',
  ],
  [
    'a user who only moves goods, in a store on the other ERP',
    'tools',
    { rights: ['GOOD_MOVEMENTS'], store: CONSINCO },
    'Consulta de produto',
  ],
  [
    'a user who only gives out vouchers, which are switched off',
    'tools',
    { rights: ['EXCHANGE_CURRENCY_OPERATOR'] },
    'Consulta de produto',
  ],
  [
    'a user who only audits prices',
    'tools',
    { rights: ['AUDIT_PRICE'] },
    'Consulta de produto, Gestão de gôndola',
  ],
  [
    'a user who only receives goods',
    'tools',
    { rights: ['RECEIVE_MERCHANDISE'] },
    'Consulta de produto, Recepção de mercadoria',
  ],

  ['a user without rights', 'management', {}, 'Revisão, Gestão de Lojas'],
  [
    'a user with every right, in a store',
    'management',
    everything,
    'Resumo de Tarefas, Vendas Online, Vendas de Serviços, Revisão, Ajuste de Estoque, Gestão de Lojas, Média de uso hídrico',
  ],
  [
    'a user with every right, without a store',
    'management',
    { ...everything, store: null },
    'Resumo de Tarefas, Vendas Online, Vendas de Serviços, Revisão, Ajuste de Estoque, Gestão de Lojas, Média de uso hídrico',
  ],
  [
    'a user with every right, in a distribution centre',
    'management',
    { ...everything, store: CENTRE },
    'Resumo de Tarefas, Vendas Online, Vendas de Serviços, Revisão, Minha Operação, Ajuste de Estoque, Gestão de Lojas, Média de uso hídrico',
  ],
  [
    'a user with every right, in a store of the smallest banner',
    'management',
    { ...everything, store: JEMB },
    'Resumo de Tarefas, Vendas Online, Gestão de Lojas, Média de uso hídrico',
  ],
])('the entries that %s finds on the tab "%s"', (_, tab, user, titles) => {
  const seen = visibleEntries<ReturnType<typeof factsOf>, (typeof MENUS)[typeof tab][number]>(
    MENUS[tab],
    factsOf(user),
    () => true,
  );
  expect(seen.map(({ title }) => title).join(', ')).toBe(titles);
});

test('without a store, managers see the entries that need one, but can’t open them', () => {
  const facts = factsOf({ ...everything, store: null });
  const off = managementMenu([review]).filter((entry) => entry.disabled?.(facts));
  expect(off.map(({ title }) => title)).toEqual([
    'Vendas Online',
    'Vendas de Serviços',
    'Ajuste de Estoque',
    'Gestão de Lojas',
  ]);
});
