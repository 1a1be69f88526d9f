import { openEntry } from '@mobile/feature-kit';
import { beforeEach, expect, test, vi } from 'vitest';
import { type ManagementFacts, managementMenu } from './management-menu';

const screen = vi.hoisted(() => ({ notices: [] as string[], waits: 0 }));
vi.mock('@team_tovi/kelpa', async (original) => ({
  ...(await original<object>()),
  Api: {
    loading: { show: async () => void screen.waits++, hide: () => void screen.waits-- },
    snackbar: { open: ({ text }: { text: string }) => void screen.notices.push(text) },
  },
}));

const store = (id: string) => ({ Loja: { id, Nome: id, flag_id: 3 } });

const facts: ManagementFacts = {
  store: store('B034'),
  userAD: 'HVASCONCELOS',
  userPerm: {
    roles: [],
    userDefinition: {
      defaultStore: store('B031').Loja,
      directorFlags: [{ id: 1 }, { id: 3 }],
      managerRegions: [],
      managerStores: ['B031'],
    },
  },
  hasPermByName: () => true,
  handleAnalytics: vi.fn(),
  hasResumeTaskPermission: () => true,
  hasFlashPermission: () => true,
  onlineSalesView: () => 'director',
  findUserProfile: () => ({ management: 'USER' }),
};

const push = vi.fn();

async function open(title: string, more: Partial<ManagementFacts> = {}) {
  const entry = managementMenu().find((it) => it.title === title);
  if (entry) await openEntry(entry, { ...facts, ...more }, { push });
}

beforeEach(() => {
  vi.clearAllMocks();
  vi.stubGlobal('document', new EventTarget());
  screen.notices = [];
});

test.each([
  ['Vendas Online', '/online-sales', 'B031'],
  ['Vendas de Serviços', '/online-services', 'B034'],
])('%s opens with what the user may see, from store %3$s', async (title, path, store) => {
  await open(title);
  expect(push).toHaveBeenCalledWith(path, {
    perm: 'director',
    userAd: 'HVASCONCELOS',
    flags: [1, 3],
    regionals: [],
    store,
    flagIdDefaultStore: '3',
    stores: ['B031'],
  });
});

test.each([
  ['a list', { status: 200, data: { result: [{ hash: 'a' }] } }, [{ hash: 'a' }]],
  ['nothing', { status: 200, data: { result: [] } }, []],
  ['a time-out', { status: 504, data: undefined }, undefined],
  ['the page of a hotspot', { status: 200, data: '<html>' }, undefined],
])('stock adjustments open with what the service gave: %s', async (_, result, list) => {
  const findManagement = vi.fn(async () => result as never);
  await open('Ajuste de Estoque', { findManagement });

  expect(findManagement).toHaveBeenCalledWith({ storeId: 'B034' });
  expect(push.mock.calls).toEqual(list ? [['/task/ae/management/list/sections', list]] : []);
  expect(facts.handleAnalytics).toHaveBeenCalledTimes(list ? 1 : 0);
  expect(screen).toEqual({
    waits: 0,
    notices: list
      ? []
      : ['Houve um erro ao localizar os alertas de ajuste de estoque. Tente novamente.'],
  });
});
