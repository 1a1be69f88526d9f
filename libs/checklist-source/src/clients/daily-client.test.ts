import { ActiveDirectoryClient, AuthClient } from '@mobile/ondra-br-common-components';
import { HttpError } from '@mobile/platform';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { callUnanswered } from '../../../platform/testing/call-unanswered';
import { withPermit } from '../../../platform/testing/with-permit';
import { DailyClient } from './daily-client';

const lookUp = vi.spyOn(ActiveDirectoryClient, 'getAllDataByUserAdOrEmail');
const token = vi.spyOn(AuthClient, 'decodeWithoutValidate');
vi.spyOn(console, 'error').mockImplementation(() => {});

let client: DailyClient;
let users = 0;
beforeEach(() => {
  vi.clearAllMocks();
  client = new DailyClient();
  // Each test has a user of its own, since the device has kept the groups of the earlier ones.
  token.mockReturnValue({ payload: { email: `user${++users}@example` } } as never);
});

function playService(answer: () => Response = () => new Response('[]')) {
  const service = vi.fn(async (_url: string, _init: RequestInit) => answer());
  vi.stubGlobal('fetch', service);
  onTestFinished(() => void vi.unstubAllGlobals());
  return service;
}

const queryOf = (url = '') => [...new URL(url, 'http://x').searchParams].map((it) => it.join('='));
const group = (name: string) => `CN=${name},OU=Ondra,DC=x`;

test.each([
  [
    'a list',
    [group('APP_ONDRA'), group('OUTROS'), group('ZADUVORIVU_RH')],
    ['APP_ONDRA', 'ZADUVORIVU_RH'],
  ],
  ['a single text', group('app-ondra'), ['app-ondra']],
  ['nothing', undefined, []],
])(
  'each read sends the user’s groups, which the directory gives as %s',
  async (_, memberOf, groups) => {
    lookUp.mockResolvedValue({ status: true, users: [{ sAMAccountName: 'D', memberOf }] });
    const service = playService();
    const filters = { store: 'B031', summary: true, canNotFinish: { $nin: [null] } } as const;
    await withPermit(client).find({ filters });
    expect(queryOf(service.mock.lastCall?.[0])).toEqual([
      'filters[store]=B031',
      'filters[summary]=true',
      'filters[canNotFinish][$nin][]=',
      ...groups.map((name) => `roles[]=${name}`),
    ]);
    await withPermit(client).find({ filters });
    expect(lookUp).toHaveBeenCalledOnce();
  },
);

test('an answer without a body doesn’t mean that the store has no checklists', async () => {
  lookUp.mockResolvedValue(userIn('APP_ONDRA'));
  playService(() => new Response(''));
  await expect(withPermit(client).find({ filters: {} })).rejects.toThrow('not what was asked for');
});

test('a single checklist is read with the groups that are known: the directory isn’t asked', async () => {
  const service = playService(() => new Response('{}'));
  await withPermit(client).findOne({ filters: { _id: 'a/b' } });
  expect(service.mock.lastCall?.[0]).toMatch(/\/v1\/daily\/a%2Fb\?filters%5B_id%5D=a%2Fb$/);
  expect(lookUp).not.toHaveBeenCalled();
});

const rolesOf = (service: ReturnType<typeof playService>) =>
  queryOf(service.mock.lastCall?.[0]).map((pair) => pair.replace('roles[]=', ''));
const refusal = (status: number) => new HttpError('Refused', { status, headers: {}, data: {} });
/** The directory's answer about a user who is in these groups. */
const userIn = (...names: string[]) => ({
  status: true,
  users: [{ sAMAccountName: 'D', memberOf: names.map(group) }],
});

test('a slow directory holds up no list: it is loaded without the groups first, then with them', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  lookUp.mockImplementation(
    () => new Promise((resolve) => setTimeout(() => resolve(userIn('APP_ONDRA')), 8000)),
  );
  const service = playService(() => new Response('[{"_id":"a"}]'));
  const lists = withPermit(client).find({ filters: {} });
  await vi.advanceTimersByTimeAsync(5000);
  expect(await lists).toEqual([{ _id: 'a' }]);
  expect(rolesOf(service)).toEqual([]);

  // Without the groups, an empty list may only mean that the service offers nothing to a user without groups.
  const nothing = playService();
  await expect(withPermit(client).find({ filters: {} })).rejects.toThrow();
  await vi.advanceTimersByTimeAsync(3000);
  expect(await withPermit(client).find({ filters: {} })).toEqual([]);
  expect(rolesOf(nothing)).toEqual(['APP_ONDRA']);
  expect(lookUp).toHaveBeenCalledOnce();
});

test.each([
  ['doesn’t know the user', true, async () => ({ status: false, users: [] })],
  ['answers with status 404', true, () => Promise.reject(refusal(404))],
  ['answers with status 500', false, () => Promise.reject(refusal(500))],
  ['sends an empty answer', false, async () => '' as never],
])(
  'when the directory %s, an empty list means a day without checklists: %s',
  async (_, isDayWithoutChecklists, answer) => {
    lookUp.mockImplementation(answer);
    playService();
    const lists = withPermit(client).find({ filters: {} });
    if (isDayWithoutChecklists) await expect(lists).resolves.toEqual([]);
    else await expect(lists).rejects.toThrow();
  },
);

test('the directory is asked again about a user that it doesn’t know, and the groups known before stay', async () => {
  const unknown = { status: false, users: [] };
  lookUp.mockResolvedValue(unknown);
  const service = playService();
  expect(await withPermit(client).find({ filters: {} })).toEqual([]);
  expect(await withPermit(client).find({ filters: {} })).toEqual([]);
  expect(rolesOf(service)).toEqual([]);
  lookUp.mockResolvedValue(userIn('APP_ONDRA'));
  await withPermit(client).find({ filters: {} });
  expect(rolesOf(service)).toEqual(['APP_ONDRA']);

  // The app starts again, and the directory no longer knows the user.
  client = new DailyClient();
  lookUp.mockResolvedValue(unknown);
  await withPermit(client).find({ filters: {} });
  await withPermit(client).find({ filters: {} });
  expect(rolesOf(service)).toEqual(['APP_ONDRA']);
  expect(lookUp).toHaveBeenCalledTimes(4);
});

test('when the app starts again, it uses the groups that the device has kept, and asks for new ones', async () => {
  lookUp.mockResolvedValueOnce(userIn('APP_ONDRA'));
  const service = playService();
  await withPermit(client).find({ filters: {} });
  client = new DailyClient();
  lookUp.mockResolvedValueOnce(userIn('APP_ONDRA_LOJA'));
  await withPermit(client).find({ filters: {} });
  expect(rolesOf(service)).toEqual(['APP_ONDRA']);
  await withPermit(client).find({ filters: {} });
  expect(rolesOf(service)).toEqual(['APP_ONDRA_LOJA']);

  client = new DailyClient();
  lookUp.mockRejectedValue(new Error('Failed to fetch'));
  await withPermit(client).find({ filters: {} });
  await withPermit(client).find({ filters: {} });
  expect(rolesOf(service)).toEqual(['APP_ONDRA_LOJA']);
  expect(lookUp).toHaveBeenCalledTimes(4);
});

test('a failed call raises, or gives `false` or `undefined`', async () => {
  playService(() => new Response('{}', { status: 500 }));
  expect(await withPermit(client).update('a', {})).toBe(false);
  const filters = { stores: [], date: '' };
  expect(await withPermit(client).getDailyStatisticsByStores({ filters })).toBeUndefined();
  await expect(withPermit(client).findOne({ filters: { _id: 'a' } })).rejects.toThrow();
  await expect(withPermit(client).uploadResolutionPhoto('a', {} as never)).rejects.toThrow();
});

test('a call that nobody answers ends after a minute, and lets the next one go', async () => {
  expect(await callUnanswered(() => withPermit(client).update('a', {}), 60_000)).toBe(false);
});

test('a checklist with missing members can still be opened, and doesn’t count as done', async () => {
  const resolution = { id: 'a', answers: ['Sim'], images: null };
  const items = [{ id: 'a' }, null, { id: 'b' }];
  const categories = [null, { items: null }, { items }];
  const body = { _id: 'c', categories, resolutions: [null, resolution], pending: null };
  const read = {
    _id: 'c',
    categories: [{ items: [] }, { items: [{ id: 'a' }, { id: 'b' }] }],
    resolutions: [{ id: 'a', answers: ['Sim'], images: [] }],
    total: 2,
    completed: 1,
    pending: 1,
  };
  playService(() => new Response(JSON.stringify(body)));
  expect(await withPermit(client).findOne({ filters: { _id: 'c' } })).toEqual(read);
  playService(() => new Response(JSON.stringify([null, body, { _id: 'summary' }])));
  expect(await withPermit(client).find({ filters: {} })).toEqual([read, { _id: 'summary' }]);
});

test('a count that came as a text is read as a number', async () => {
  const daily = { _id: 'c', total: '2', completed: '2', pending: '0' };
  playService(() => new Response(JSON.stringify(daily)));
  const read = await withPermit(client).findOne({ filters: { _id: 'c' } });
  expect(read).toEqual({ ...daily, completed: 2, pending: 0 });
});

test.each(['{}', '"a text"', 'null'])('where lists are expected, %s is a failure', async (body) => {
  playService(() => new Response(body));
  await expect(withPermit(client).find({ filters: {} })).rejects.toThrow();
  const filters = { stores: [], date: '' };
  expect(await withPermit(client).getDailyStatisticsByStores({ filters })).toBeUndefined();
});
