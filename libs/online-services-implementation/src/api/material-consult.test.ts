import { sendRequest } from '@mobile/platform';
import { createMaterialClient, type SalesEnv } from '@mobile/sales-module';
import { expect, test, vi } from 'vitest';
import { fetchMaterialConsult, originOf } from './material-consult';

vi.mock('@mobile/platform', async (original) => ({
  ...(await original<typeof import('@mobile/platform')>()),
  sendRequest: vi.fn(),
}));

const envs = { apiMaterialConsult: '', version: '1', getToken: () => 'T' } as SalesEnv;
const ask = () =>
  createMaterialClient(fetchMaterialConsult).getProduct({
    envs,
    origin: originOf(3),
    store: 'B031',
    sku: '7',
  });

test.each([
  ['a product', { sku: '7' }, { sku: '7' }],
  ["a web server's index page", '<!doctype html>', undefined],
  ['nothing', '', undefined],
])('%s', async (_, data, found) => {
  vi.mocked(sendRequest).mockResolvedValue({ status: 200, data } as never);
  expect((await ask()).data).toEqual(found);
  expect(sendRequest).toHaveBeenLastCalledWith(
    expect.objectContaining({ url: '/v1/Velk/find', body: { store: 'B031', sku: '7', ean: '' } }),
  );
});
