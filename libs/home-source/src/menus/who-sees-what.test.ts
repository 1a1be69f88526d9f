import { visibleEntries } from '@mobile/feature-kit';
import { type IStore, PERMISSIONS, type PermissionName } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { managementMenu } from './management-menu';
import { tasksMenu } from './tasks-menu';
import { TOOLS_MENU } from './tools-menu';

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
  percent: 0,
};

const MENUS = {
  tasks: tasksMenu(checklist),
  tools: TOOLS_MENU,
  management: managementMenu([review]),
};

const everything: User = { rights: 'all', adjusts: true, oversees: true };

/** Who, on which tab, and what they find there: titles by their beginnings. */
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
  ['somebody without rights', 'tasks', {}, 'Central de Checklist'],
  [
    'somebody whose login is not known yet',
    'tasks',
    { ...everything, userAD: '' },
    'Central de Checklist',
  ],
  [
    'somebody without a store',
    'tasks',
    { ...everything, store: null },
    'Central de Aprovações, Central de Checklist',
  ],

  ['somebody without rights', 'tools', {}, 'Consulta de produto'],
  [
    'everybody with every right',
    'tools',
    everything,
    'Consulta de produto, Gestão de produtos, Movimentação de mercadorias, Recepção de mercadoria, Gestão de gôndola',
  ],
  [
    'everybody in a store on the other ERP',
    'tools',
    { ...everything, store: CONSINCO },
    'Consulta de produto, Gestão de produtos',
  ],
  [
    'everybody without a store',
    'tools',
    { ...everything, store: null },
    'Consulta de produto, Gestão de produtos, Movimentação de mercadorias',
  ],
  [
    'who only raises stock adjustments',
    'tools',
    { adjusts: true },
    'Consulta de produto, Movimentação de mercadorias',
  ],
  [
    'who only moves goods',
    'tools',
    { rights: ['GOOD_MOVEMENTS'] },
    'Consulta de produto, Movimentação de mercadorias',
  ],
  [
    'who only moves goods, in a store on the other ERP',
    'tools',
    { rights: ['GOOD_MOVEMENTS'], store: CONSINCO },
    'Consulta de produto',
  ],
  [
    'who only gives out vouchers, which are switched off',
    'tools',
    { rights: ['EXCHANGE_CURRENCY_OPERATOR'] },
    'Consulta de produto',
  ],
  [
    'who only audits prices',
    'tools',
    { rights: ['AUDIT_PRICE'] },
    'Consulta de produto, Gestão de gôndola',
  ],
  [
    'who only receives goods',
    'tools',
    { rights: ['RECEIVE_MERCHANDISE'] },
    'Consulta de produto, Recepção de mercadoria',
  ],

  ['somebody without rights', 'management', {}, 'Revisão, Gestão de Lojas'],
  [
    'everybody in a store',
    'management',
    everything,
    'Resumo de Tarefas, Vendas Online, Vendas de Serviços, Revisão, Ajuste de Estoque, Gestão de Lojas, Média de uso hídrico',
  ],
  [
    'everybody without a store',
    'management',
    { ...everything, store: null },
    'Resumo de Tarefas, Vendas Online, Vendas de Serviços, Revisão, Ajuste de Estoque, Gestão de Lojas, Média de uso hídrico',
  ],
  [
    'everybody in a distribution centre',
    'management',
    { ...everything, store: CENTRE },
    'Resumo de Tarefas, Vendas Online, Vendas de Serviços, Revisão, Minha Operação, Ajuste de Estoque, Gestão de Lojas, Média de uso hídrico',
  ],
  [
    'everybody in a store of the smallest banner',
    'management',
    { ...everything, store: JEMB },
    'Resumo de Tarefas, Vendas Online, Gestão de Lojas, Média de uso hídrico',
  ],
])('%s finds on the %s tab', (_, tab, user, titles) => {
  const seen = visibleEntries<ReturnType<typeof factsOf>, (typeof MENUS)[typeof tab][number]>(
    MENUS[tab],
    factsOf(user),
    () => true,
  );
  expect(seen.map(({ title }) => title).join(', ')).toBe(titles);
});

test('without a store, managers see what they miss but can not open it', () => {
  const facts = factsOf({ ...everything, store: null });
  const off = managementMenu([review]).filter((entry) => entry.disabled?.(facts));
  expect(off.map(({ title }) => title)).toEqual([
    'Vendas Online',
    'Vendas de Serviços',
    'Ajuste de Estoque',
    'Gestão de Lojas',
  ]);
});
