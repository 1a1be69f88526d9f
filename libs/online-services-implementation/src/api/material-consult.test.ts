import { sendByFetch } from '@mobile/platform';
import type { SalesEnv } from '@mobile/sales-module';
import { expect, test, vi } from 'vitest';
import { originOf } from './material-consult';
import { MaterialConsultClient } from './material-consult-client';

vi.mock('@mobile/platform', async (original) => ({
  ...(await original<typeof import('@mobile/platform')>()),
  sendByFetch: vi.fn(),
}));

vi.mock('@mobile/feature-kit', async (original) => ({
  ...(await original<typeof import('@mobile/feature-kit')>()),
  notify: vi.fn(),
}));

const envs = { apiMaterialConsult: '', version: '1', getToken: () => 'T' } as SalesEnv;
const lookUp = (sku: string) =>
  MaterialConsultClient.fetch({
    envs,
    store: 'B031',
    value: { type: 'sku', value: sku },
    params: { origin: originOf(3), unit: 'un' },
  });

test.each([
  ['a product is found', { sku: '7' }, { sku: '7' }],
  ["a web server's index page is no product", '<!doctype html>', undefined],
  ['an empty answer is no product', '', undefined],
])('%s', async (_, data, found) => {
  vi.mocked(sendByFetch).mockResolvedValue({ status: 200, data } as never);
  expect(await lookUp('7')).toEqual(found);
  const [request] = vi.mocked(sendByFetch).mock.lastCall ?? [];
  expect(request?.url).toBe('/v1/Velk/find');
  expect(JSON.stringify(request?.body)).toBe('{"store":"B031","ean":"","sku":"7","unit":"un"}');
  // The client remembers the last product that it found.
  expect(MaterialConsultClient.product).toEqual({ sku: '7' });
});
