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

// The minimums of a case all fill three packs, so the central team's service gets the same quantity for each of them.
test.each([
  { minimums: ['25', '30'], triesWithoutSearch: 1 },
  { minimums: ['25', '30', '25'], triesWithoutSearch: 2 },
])(
  'after a lost answer, each of the minimums $minimums reaches the ERP',
  async ({ minimums, triesWithoutSearch }) => {
    vi.stubGlobal('document', new EventTarget());
    SettingsClient.setState({ USER_DETAIL: { sAMAccountName: 'ANA' } } as never);
    const writtenToErp: string[] = [];
    const openRequests: object[] = [];
    let tries = 0;
    playServices(({ path, body }) => {
      if (path.includes('minimum-stock')) {
        writtenToErp.push(body.newMinimum);
        return { body: {} };
      }
      if (path.includes('inject')) {
        if (openRequests.length > 0) return { status: 409 };
        // The service takes the request, but its answer gets lost.
        openRequests.push(body);
        return { status: 504 };
      }
      // The app searches for the request. In the first tries that fails, too.
      return tries < triesWithoutSearch ? { status: 504 } : { body: { result: openRequests } };
    });
    for (const minimum_stock_proposed of minimums) {
      const request = { ...newRequest(coffee, store), minimum_stock_proposed };
      const figures = figuresOf(request);
      await createRequest({ request, figures, store, observation: {}, withObservation: false });
      tries += 1;
    }
    expect(writtenToErp).toEqual(minimums);
  },
);
