import { SettingsClient } from '@mobile/ondra-br-common-components';
import { expect, test, vi } from 'vitest';
import { playServices } from '../../common-components/testing/play-services';
import { createRequest } from './create-request';
import { figuresOf } from './figures/figures-of';
import { newRequest } from './figures/new-request';

vi.mock('@team_tovi/kelpa', () => ({
  Api: { loading: { show: async () => {}, hide: () => {} }, snackbar: { open: () => {} } },
}));

const store = { id: 'B031', Nome: 'Loja' };
const coffee = { sku: 12, ean: '', longName: 'CAFE', storeCode: 'B031', packingQuantity: '12' };

test.each([
  { minimums: ['25', '30'], lost: 1 },
  { minimums: ['25', '30', '25'], lost: 2 },
])(
  'after a lost answer, each of $minimums reaches the ERP, though all fill as many packs',
  async ({ minimums, lost }) => {
    vi.stubGlobal('document', new EventTarget());
    SettingsClient.setState({ USER_DETAIL: { sAMAccountName: 'ANA' } } as never);
    const team: object[] = [];
    const erp: string[] = [];
    let asked = 0;
    playServices(({ path, body }) => {
      if (path.includes('minimum-stock')) erp.push(body.newMinimum);
      else if (team.length === 0) team.push(body);
      else if (path.includes('inject')) return { status: 409 };
      else return asked < lost ? { status: 504 } : { body: { result: team } };
      return { status: path.includes('inject') ? 504 : 200, body: {} };
    });
    for (const minimum_stock_proposed of minimums) {
      const request = { ...newRequest(coffee, store), minimum_stock_proposed };
      const figures = figuresOf(request);
      await createRequest({ request, figures, store, observation: {}, withObservation: false });
      asked += 1;
    }
    expect(erp).toEqual(minimums);
  },
);
