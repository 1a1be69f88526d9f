import { afterEach, expect, test, vi } from 'vitest';
import { withPermit } from '../../../platform/testing/with-permit';
import FioriClient from './fiori-client';

const phone = vi.hoisted(() => ({ isNative: true, request: vi.fn() }));

vi.mock('@capacitor/core', async (original) => ({
  ...(await original<typeof import('@capacitor/core')>()),
  Capacitor: { isNativePlatform: () => phone.isNative, getPlatform: () => 'android' },
  CapacitorHttp: { request: phone.request },
}));

afterEach(() => {
  phone.isNative = true;
  phone.request.mockReset();
});

const ARTICLE = "/Articles(SiteID='B1',ArticleNumber='7''%2F')";

// The article number is `7'/`: the address has to escape both signs. The first two calls give only the member `d` of
// the answer, and the others all of it.
test.each([
  [
    'getProductByStoreAndSku',
    () => withPermit(FioriClient).getProductByStoreAndSku("7'/", 'B1'),
    ARTICLE,
    'd',
  ],
  [
    'getProductByStoreAndEan',
    () => withPermit(FioriClient).getProductByStoreAndEan("7'/", 'B1'),
    "/Articles?$skip=0&$top=5&$filter=SiteID%20eq%20'B1'%20and%20Description%20eq%20'7''%2F'" +
      '&$inlinecount=allpages&sap-language=PT',
    'd',
  ],
  [
    'getVendasByStoreAndId',
    () => withPermit(FioriClient).getVendasByStoreAndId('B1', "7'/"),
    `${ARTICLE}/ToVenda`,
    { d: 'd' },
  ],
  [
    'getNeighbourByStoreAndId',
    () => withPermit(FioriClient).getNeighbourByStoreAndId('B1', "7'/"),
    `${ARTICLE}/ToNeighbourStoreArticles`,
    { d: 'd' },
  ],
])('`%s` asks the ERP from a phone, and throws in a browser', async (_, call, address, result) => {
  phone.request.mockResolvedValue({ status: 200, headers: {}, data: '{"d":"d"}' });
  expect(await call()).toEqual(result);
  const [{ url, method, headers }] = phone.request.mock.lastCall ?? [];
  expect(`${method} ${url}`).toBe(`GET http://localhost/svc/fiori${address}`);
  expect(headers).toMatchObject({ 'Accept-Language': 'pt', 'x-csrf-token': 'Fetch' });

  phone.isNative = false;
  await expect(call()).rejects.toThrow('this api is for only mobile device');
  expect(phone.request).toHaveBeenCalledTimes(1);
});
