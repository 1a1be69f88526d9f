import { expect, test } from 'vitest';
import { callUnanswered } from '../testing/call-unanswered';
import { serve } from '../testing/serve';
import { callOlder, callShared } from './http-result';

test.each([
  [200, { a: 1 }, { status: 200, data: { a: 1 }, message: 'success' }],
  [200, 'text', { status: 200, data: 'text', message: 'success' }],
  [204, '', { status: 204, data: '', message: 'success' }],
  [401, { error: { code: 'X' } }, { status: 401, data: [], response: { status: 401 } }],
  [500, 'broken', { status: 500, data: [], response: { data: 'broken' } }],
])('an answer with %i becomes a record', async (status, body, record) => {
  const { url } = await serve(() => ({ status, body }));
  const result = await callShared({ method: 'get', url });
  expect(result).toMatchObject(record);
  expect('response' in result).toBe(status >= 400);
  // The older client gives the same record, but never the raw answer.
  const { response: _, ...older } = result;
  expect(await callOlder({ method: 'get', url })).toEqual(older);
});

test('a call without an answer counts as 504, or has no status at all in the older form', async () => {
  const { url, close } = await serve(() => undefined);
  const late = await callShared({ method: 'get', url, timeoutSeconds: 0.05 });
  expect(late).toEqual({ status: 504, message: 'Request timed out' });
  close();
  expect(await callShared({ method: 'get', url })).toMatchObject({ status: 504, data: [] });
  expect(await callOlder({ method: 'get', url })).toMatchObject({ status: null, data: [] });
});

test.each([
  '<html>Aceite os termos</html>',
  '\n<!DOCTYPE html><p>Wi-Fi</p>',
  '<?xml version="1.0" encoding="UTF-8"?>\n<!DOCTYPE html PUBLIC "-//W3C//DTD XHTML 1.0 Strict//EN">',
  '<!-- Wi-Fi --><html>',
  '<script>location = "/termos"</script>',
])("a hotspot's page %j is no answer of the service", async (body) => {
  const { url } = await serve(() => ({ body }));
  expect(await callShared({ method: 'post', url })).toMatchObject({ status: 504, data: [] });
  expect(await callOlder({ method: 'get', url })).toMatchObject({ status: null, data: [] });
});

const get = { method: 'get', url: 'http://x/' } as const;

test.each([
  [60_000, () => callShared(get), { status: 504, message: 'Request timed out' }],
  [60_000, () => callShared({ ...get, timeoutSeconds: 0 }), { status: 504 }],
  [5000, () => callShared({ ...get, timeoutSeconds: 5 }), { status: 504 }],
  [30_000, () => callOlder(get), { status: null, data: [] }],
])('a call without an answer ends after %i ms', async (limit, call, record) => {
  expect(await callUnanswered(call, limit)).toMatchObject(record);
});

test('a body that stops on its way runs out of time too', async () => {
  const { url } = await serve(() => ({ body: '{"a":', unfinished: true }));
  expect(await callShared({ method: 'get', url, timeoutSeconds: 0.05 })).toMatchObject({
    status: 504,
  });
});

test('a caller can’t replace the headers by which the app names itself to the services', async () => {
  const { url, calls } = await serve(() => ({}));
  const headers = { appVersion: '0', os: 'x', 'Content-Type': 'text/csv', apiKey: 'k' };
  await callShared({
    method: 'post',
    url,
    headers,
    query: { check: true, no: undefined },
    body: {},
  });
  await callOlder({ method: 'get', url });
  const [shared, older] = calls;
  expect(shared).toMatchObject({ method: 'POST', url: '/?check=true', body: '{}' });
  expect(shared?.headers).toMatchObject({
    appversion: expect.stringMatching(/^\d+\.\d+\.\d+$/),
    os: 'web',
    apikey: 'k',
    'content-type': 'text/csv',
    'access-control-allow-origin': '*',
  });
  expect(older?.headers).toMatchObject({ 'content-type': 'application/json' });
  expect(older?.headers).not.toHaveProperty('os');
});
