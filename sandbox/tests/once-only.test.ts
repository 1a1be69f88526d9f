import { configureAccessToken, defineClient } from '@mobile/platform';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { serve } from '../../libs/platform/testing/serve';
import { permit } from '../../libs/platform/testing/with-permit';
import { startSandbox } from '../index';
import { sendFromPhone } from '../testing/native-http';

const device = vi.hoisted(() => ({ isAndroid: true }));

vi.mock('@capacitor/core', async (original) => {
  const { sendFromPhone } = await import('../testing/native-http');
  return {
    ...(await original<typeof import('@capacitor/core')>()),
    Capacitor: {
      isNativePlatform: () => device.isAndroid,
      getPlatform: () => (device.isAndroid ? 'android' : 'web'),
    },
    CapacitorHttp: { request: (options: { url: string }) => sendFromPhone('android', options) },
  };
});

beforeEach(() => {
  device.isAndroid = true;
  vi.stubGlobal('location', { origin: 'https://localhost' });
  vi.stubGlobal('navigator', { userAgent: 'the page' });
});

const json = 'application/json; charset=utf-8';
const order = { body: { name: 'João / "A"', amount: 2.0 }, isOnceOnly: true };

/**
 * Android's web view sends a call again by itself when its line breaks. So what may arrive only once goes out by the
 * phone's own client there, and neither the app nor the service may notice a difference.
 */
test.each([
  ['a record', { type: json, body: { ET_RETURN: [{ MESSAGE_V1: '0012' }] } }],
  ['a number that was sent as a text', { type: json, body: '"0000080131"' }],
  ['a text with quotes and escapes', { type: json, body: '"N\\u00e3o \\"foi\\" C:\\\\A"' }],
  ['the value true', { type: json, body: 'true' }],
  ['the value null', { type: json, body: 'null' }],
  ['no body', { type: json }],
  ['a sentence that is called JSON', { type: json, body: 'Erro: "A" C:\\users' }],
  ['half a list', { type: json, body: '[{"a":' }],
  ['a sentence', { type: 'text/plain', body: 'Salvo' }],
  ['a record that is called a text', { type: 'text/plain', body: '{"a":"0012"}' }],
  ["a hotspot's page", { type: 'text/html', body: '<!DOCTYPE html><p id="a">Wi-Fi' }],
  ["a hotspot's page that is called JSON", { type: json, body: '<html lang="pt">Wi-Fi' }],
  ['a refusal', { status: 400, type: json, body: { message: 'Pedido bloqueado' } }],
  ['a refusal in a text', { status: 409, type: json, body: '"Nota j\\u00e1 teve sa\\u00edda"' }],
  ['a broken service', { status: 502, type: 'text/html', body: '<html>Bad gateway' }],
])("Android's own client gives the app the same as the page does, for %s", async (_, answer) => {
  const { url, calls } = await serve(() => answer);
  const send = async (isAndroid: boolean) => {
    device.isAndroid = isAndroid;
    const client = defineClient({ baseUrl: url, auth: 'none', via: 'shared' });
    const { response, ...result } = await client.post(permit, '/', order);
    return { ...result, refusal: response && { status: response.status, data: response.data } };
  };
  expect(await send(true)).toEqual(await send(false));
  expect(calls[0]?.body).toBe(calls[1]?.body);
  expect(calls[0]?.headers).toMatchObject({
    origin: 'https://localhost',
    'user-agent': 'the page',
  });
});

test('an expired token is renewed for Android, too', async () => {
  let token = 'old';
  configureAccessToken(
    () => token,
    async () => {
      token = 'new';
      return true;
    },
  );
  const { url, calls } = await serve(({ headers }) =>
    headers.authorization === 'Bearer new'
      ? { type: json, body: '1' }
      : { type: json, status: 401, body: { error: { code: 'JWT_EXPIRED_TOKEN' } } },
  );
  const client = defineClient({ baseUrl: url, auth: 'bearer', via: 'bare' });
  expect((await client.post(permit, '/', order)).data).toBe(1);
  expect(calls).toHaveLength(2);
});

// What may arrive only once goes out by the phone's own client: `native` calls always, `shared` ones with `isOnceOnly`.
test.each([
  ['an order', 'shared', order],
  ['a protocol of a truck', 'native', {}],
] as const)(
  '%s arrives once, even if it goes out on a line that was used before and breaks',
  async (_, via, options) => {
    const sandbox = await startSandbox();
    onTestFinished(() => sandbox.stop());
    const baseUrl = `${sandbox.url}/svc`;
    sandbox.mockResponse('* /svc/asked', { body: '[]' });
    sandbox.mockResponse('* /svc/sent', { failure: 'connection reset' });
    await defineClient({ baseUrl, auth: 'none', via: 'native' }).get(permit, '/asked');
    const client = defineClient({ baseUrl, auth: 'none', via });
    await Promise.allSettled([client.post(permit, '/sent', options)]);
    expect(sandbox.received('POST /svc/sent')).toHaveLength(1);
  },
);

test('an iPhone sends no call again', async () => {
  const sandbox = await startSandbox();
  onTestFinished(() => sandbox.stop());
  sandbox.mockResponse('* /svc/asked', { body: '[]' });
  sandbox.mockResponse('* /svc/sent', { failure: 'connection reset' });
  const send = (path: string) =>
    sendFromPhone('ios', { method: 'POST', url: `${sandbox.url}/svc/${path}` });
  await send('asked');
  await expect(send('sent')).rejects.toThrow();
  expect(sandbox.received('POST /svc/sent')).toHaveLength(1);
});
