import { openEntry } from '@mobile/feature-kit';
import { expect, test, vi } from 'vitest';
import { type ManagementFacts, managementMenu } from './management-menu';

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

// The sales begin with the user's own store (B031), those of services with the chosen one (B034).
test.each([
  ['Vendas Online', '/online-sales', 'B031'],
  ['Vendas de Serviços', '/online-services', 'B034'],
])('%s opens with what the user may see, from store %3$s', (title, path, store) => {
  const push = vi.fn();
  const entry = managementMenu().find((it) => it.title === title);
  if (entry) openEntry(entry, facts, { push });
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
