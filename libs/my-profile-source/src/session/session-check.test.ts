import { formDrafts } from '@mobile/feature-kit';
import {
  AuthClient,
  EXClient,
  type IPermissionAnswer,
  type IStore,
  SettingsClient,
  UserClient,
} from '@mobile/ondra-br-common-components';
import { clock, onRefreshDue, onUserDataCleared } from '@mobile/platform';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { storePermissionQueries } from './permission-queries';
import { createSessionCheck } from './session-check';
import { createSessionState } from './session-state';

const HOME: IStore = { id: 'B031', Nome: 'Atalaia' };
const OTHER: IStore = { id: 'B034', Nome: 'Jardins' };

async function signIn(ad: string) {
  const accessToken = `h.${btoa(JSON.stringify({ meta_data: { user: { ad } } }))}.s`;
  playServices(() => ({ body: { accessToken, refreshToken: 'once' } }));
  await AuthClient.login('identity');
}

const answer = (right: string, defaultStore?: IStore): IPermissionAnswer => ({
  payload: { iat: 0, email: '', meta_data: { defaultStore, user: { ad: 'MARAUJO' } } },
  permissions: [{ functionality: right, canAccess: true }],
});

interface PermissionCall {
  store?: string;
  isConnected: boolean;
  reply(answer?: IPermissionAnswer): Promise<void>;
}

/** Lets every promise that can settle do so. */
const settle = () => new Promise<void>((done) => setImmediate(done));

/** Each time that the app has asked for the user's rights. */
let calls: PermissionCall[];
let state: ReturnType<typeof createSessionState>;
let stop = () => {};

async function start(chosen?: IStore) {
  await SettingsClient.set('STORE', chosen && { Loja: chosen });
  state = createSessionState();
  stop = createSessionCheck(state).start();
  state.set({ isConnected: true });
  await settle();
}

/** Plays the page's document, by which the app notices that the phone wakes. */
const phone = new EventTarget();
const wakeAt = async (time: string) => {
  clock.set(new Date(time));
  phone.dispatchEvent(new Event('visibilitychange'));
  await settle();
};

const rights = () => state.get().userPerm.roles.map(({ functionality }) => functionality);

beforeEach(async () => {
  vi.stubGlobal('document', phone);
  clock.set();
  stop();
  vi.restoreAllMocks();
  calls = [];
  await AuthClient.set('ACCESS_TOKEN', 'token');
  await SettingsClient.remove('VERSION');
  vi.spyOn(AuthClient, 'refreshOrNot').mockResolvedValue(false);
  vi.spyOn(AuthClient, 'checkVersion').mockResolvedValue(true);
  vi.spyOn(AuthClient, 'permission').mockImplementation(
    (_token, store, _version, _device, isConnected) =>
      new Promise((resolve) => {
        const reply = async (given?: IPermissionAnswer) => {
          resolve(given);
          await settle();
        };
        calls.push({ store: store?.id, isConnected, reply });
      }),
  );
});

test('a new user gets the default store, and then the rights that hold there', async () => {
  await start();
  await calls[0]?.reply(answer('anywhere', HOME));
  expect(state.get().store).toEqual({ Loja: HOME });
  expect(SettingsClient.get('STORE')).toEqual({ Loja: HOME });

  expect(calls.map(({ store }) => store)).toEqual([undefined, 'B031']);
  await calls[1]?.reply(answer('at home', HOME));
  expect(rights()).toEqual(['at home']);
  expect(calls).toHaveLength(2);
});

test('a draft that a new user types before their rights are known is kept', async () => {
  await SettingsClient.remove('USER_DETAIL');
  await signIn('MARAUJO');
  await start(HOME);
  const count = { storeId: HOME.id, subject: 'task a', form: 'count' };
  await formDrafts.save(count, '24', '');
  await calls[0]?.reply(answer('anywhere'));
  expect(formDrafts.find(count)).toBe('24');
});

test('after a logout that was cut off, the next user gets neither the store nor the documents of the last one', async () => {
  const forgetDocuments = vi.fn();
  onUserDataCleared(forgetDocuments);
  await UserClient.setDetail({ sAMAccountName: 'DNASCIMENTO' });
  await signIn('MARAUJO');
  await start(OTHER);
  await calls[0]?.reply(answer('anywhere', HOME));
  expect(state.get().store).toEqual({ Loja: HOME });
  expect(forgetDocuments).toHaveBeenCalledOnce();
});

test('data that came after the logout is removed when the next user signs in', async () => {
  await EXClient.set('ITEMS', [{ cpf: '529' } as never]);
  await SettingsClient.remove('USER_DETAIL');
  await signIn('MARAUJO');
  await start();
  expect(EXClient.get('ITEMS')).toBeNull();
});

test('a user who goes on after a restart keeps the store, even if the service writes the login in another form', async () => {
  vi.spyOn(AuthClient, 'hasSignedIn').mockReturnValue(false);
  await UserClient.setDetail({ sAMAccountName: 'maraujo@murvanel.example' });
  await signIn('MARAUJO');
  await start(OTHER);
  expect(state.get().store).toEqual({ Loja: OTHER });
});

test('a user who manages nothing can work, though the service writes null for that', async () => {
  await start(HOME);
  const meta_data = { managerStores: null, managerRegions: null, directorFlags: null };
  await calls[0]?.reply({ payload: { iat: 0, email: '', meta_data }, permissions: [] });
  const { hasManagerTabPermission } = storePermissionQueries(state.get().userPerm, { Loja: HOME });
  expect(hasManagerTabPermission()).toBe(false);
});

test('a late answer about the former store doesn’t replace the answer about the new one', async () => {
  await start(HOME);
  state.set({ store: { Loja: OTHER } });
  await SettingsClient.set('STORE', { Loja: OTHER });
  await settle();
  expect(calls.map(({ store }) => store)).toEqual(['B031', 'B034']);

  await calls[1]?.reply(answer('other'));
  await calls[0]?.reply(answer('home'));
  expect(rights()).toEqual(['other']);
  expect(state.get().store).toEqual({ Loja: OTHER });
});

test('a check that was begun in the former store takes no rights away in the new one', async () => {
  let endTokenCheck = (_isRefreshed: boolean) => {};
  vi.mocked(AuthClient.refreshOrNot).mockReturnValueOnce(
    new Promise((resolve) => {
      endTokenCheck = resolve;
    }),
  );
  await start(HOME);
  const chosen = { Loja: OTHER };
  state.set({ store: chosen });
  await SettingsClient.set('STORE', chosen);
  await settle();
  endTokenCheck(false);
  await settle();
  await calls[0]?.reply(answer('other'));
  expect(calls.map(({ store }) => store)).toEqual(['B034']);
  expect(rights()).toEqual(['other']);
});

test('a late answer to a call from before the phone went offline doesn’t replace the offline rights', async () => {
  await start(HOME);
  state.set({ isConnected: false });
  await settle();
  await calls[1]?.reply(answer('offline'));
  await calls[0]?.reply(undefined);
  expect(calls.map(({ isConnected }) => isConnected)).toEqual([true, false]);
  expect(rights()).toEqual(['offline']);
  expect(state.get().modalAuthFailed).toBe(false);
});

test('an answer that comes after the user has left writes nothing for the next one', async () => {
  await start();
  await AuthClient.logout();
  await SettingsClient.remove('USER_DETAIL');
  await calls[0]?.reply(answer('anywhere', HOME));
  expect(SettingsClient.get('STORE')).toBeNull();
  expect(SettingsClient.get('USER_DETAIL')).toBeNull();
});

test('after new tokens the rights are checked once, and then the version', async () => {
  vi.mocked(AuthClient.refreshOrNot).mockResolvedValue(true);
  await start(HOME);
  expect(AuthClient.checkVersion).not.toHaveBeenCalled();
  await calls[0]?.reply(answer('refreshed'));
  expect(AuthClient.checkVersion).toHaveBeenCalledWith('2.40.6');
  expect(calls).toHaveLength(1);
});

test.each(['after', 'before'])(
  'on a stalled connection the rights of the token hold until the service answers (the new token comes %s them)',
  async (order) => {
    vi.useFakeTimers({ toFake: ['setTimeout'] });
    onTestFinished(() => void vi.useRealTimers());
    let endRefresh = (_isRefreshed: boolean) => {};
    const tokenRefresh = new Promise<boolean>((resolve) => {
      endRefresh = resolve;
    });
    vi.mocked(AuthClient.refreshOrNot).mockReturnValue(tokenRefresh);
    vi.mocked(AuthClient.checkVersion).mockReturnValue(new Promise(() => {}));
    await start(HOME);
    await vi.advanceTimersByTimeAsync(5000);
    if (order === 'before') endRefresh(true);
    await settle();
    await calls[0]?.reply(answer('offline'));
    expect(rights()).toEqual(['offline']);
    endRefresh(true);
    await vi.advanceTimersByTimeAsync(0);
    await calls[1]?.reply(answer('online'));
    expect(calls.map(({ isConnected }) => isConnected)).toEqual([false, true]);
    expect(rights()).toEqual(['online']);
  },
);

test.each([
  ['the service refuses the session', 'token'],
  ['there is no token', undefined],
])('when %s, the session has expired, and the known rights stay', async (_, token) => {
  await start(HOME);
  await calls[0]?.reply(answer('known'));
  await AuthClient.set('ACCESS_TOKEN', token as string);
  state.set({ isConnected: false });
  await settle();
  await calls[1]?.reply(undefined);
  expect(state.get().modalAuthFailed).toBe(true);
  expect(rights()).toEqual(['known']);
});

test.each([
  ['the first run', undefined, true, {}],
  ['a run of the same version', 'web - 2.40.6', true, {}],
  ['the first run after an update', 'web - 2.40.5', true, { modalVersionFailed: true }],
  ['a run that the service calls outdated', undefined, false, { modalHasNewVersion: true }],
])('the dialog about the version at %s', async (_, before, isUpdated, modals) => {
  await SettingsClient.set('VERSION', before);
  vi.mocked(AuthClient.checkVersion).mockResolvedValue(isUpdated);
  await start(HOME);
  const { modalVersionFailed, modalHasNewVersion } = state.get();
  expect({ modalVersionFailed, modalHasNewVersion }).toEqual({
    modalVersionFailed: false,
    modalHasNewVersion: false,
    ...modals,
  });
  expect(SettingsClient.get('VERSION')).toBe('web - 2.40.6');
  expect(calls).toHaveLength(1);
});

test('a full disk stops no check', async () => {
  vi.spyOn(SettingsClient, 'set').mockRejectedValue(new Error('disk'));
  vi.spyOn(console, 'error').mockImplementation(() => {});
  stop();
  state = createSessionState();
  stop = createSessionCheck(state).start();
  state.set({ isConnected: true });
  await settle();
  await calls[0]?.reply(answer('known'));
  expect(rights()).toEqual(['known']);
});

test('once the tokens can’t be refreshed any more, the user is told that the session is over', async () => {
  playServices(() => ({ status: 401, body: { error: { code: 'JWT_EXPIRED_TOKEN' } } }));
  await start(HOME);
  await AuthClient.refresh();
  expect(state.get().modalAuthFailed).toBe(true);
});

test('in the morning the rights are checked, each minute until the service answers, and then everything else is refreshed', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  clock.set(new Date('2026-03-02T19:00-03:00'));
  await start(HOME);
  const onRefresh = vi.fn();
  onTestFinished(onRefreshDue(onRefresh));
  await calls[0]?.reply(answer('yesterday'));
  await wakeAt('2026-03-02T19:04-03:00');
  expect(calls).toHaveLength(1);

  await wakeAt('2026-03-03T07:00-03:00');
  await calls[1]?.reply({ ...answer('offline'), isFromToken: true });
  expect(rights()).toEqual(['yesterday']);
  expect(onRefresh).not.toHaveBeenCalled();

  await vi.advanceTimersByTimeAsync(60_000);
  await calls[2]?.reply(answer('today'));
  expect(rights()).toEqual(['today']);
  expect(onRefresh).toHaveBeenCalledOnce();
  expect(AuthClient.checkVersion).toHaveBeenCalledOnce();
});

test('after a refresh of the token the rights are checked once, unless a check is running', async () => {
  let tell = () => {};
  vi.spyOn(AuthClient, 'onRightsCheckDue').mockImplementation((listener) => {
    tell = listener;
    return () => {};
  });
  await start(HOME);
  tell();
  await settle();
  await calls[0]?.reply(answer('at first'));
  expect(calls).toHaveLength(1);

  tell();
  await settle();
  await calls[1]?.reply(answer('refreshed'));
  expect(rights()).toEqual(['refreshed']);
  expect(calls).toHaveLength(2);

  tell();
  await settle();
  await calls[2]?.reply({ ...answer('of the token'), isFromToken: true });
  expect(rights()).toEqual(['refreshed']);
});

test('only a new token makes the same rights a new record, which opens the live connection anew', async () => {
  let tell = () => {};
  vi.spyOn(AuthClient, 'onRightsCheckDue').mockImplementation((listener) => {
    tell = listener;
    return () => {};
  });
  await start(HOME);
  await calls[0]?.reply(answer('the same'));
  const { userPerm } = state.get();
  tell();
  await settle();
  await calls[1]?.reply(answer('the same'));
  expect(state.get().userPerm).toBe(userPerm);

  await AuthClient.set('ACCESS_TOKEN', 'refreshed');
  tell();
  await settle();
  await calls[2]?.reply(answer('the same'));
  expect(state.get().userPerm).not.toBe(userPerm);
});

test('a user who gets no new token is told that the session is over, and not that the connection is bad', async () => {
  playServices(() => ({ status: 401 }));
  await start(HOME);
  await calls[0]?.reply(answer('at first'));
  await AuthClient.refresh();
  await settle();
  await calls[1]?.reply(undefined);
  expect(state.get().modalAuthFailed).toBe(true);
});

test('new data about the same store is no reason for another check', async () => {
  await start(HOME);
  await calls[0]?.reply(answer('at home', { ...HOME, region_id: 13 }));
  expect(state.get().store).toEqual({ Loja: { ...HOME, region_id: 13 } });
  expect(SettingsClient.get('STORE')).toEqual({ Loja: { ...HOME, region_id: 13 } });
  expect(calls).toHaveLength(1);
});

test('a phone that gets its token for notifications late reports it to the service within a minute', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  const told = () => vi.mocked(AuthClient.permission).mock.calls.map(([, , , device]) => device);
  await start(HOME);
  await calls[0]?.reply(answer('at first'));
  await SettingsClient.set('DEVICE_TOKEN', 'phone-1');
  await vi.advanceTimersByTimeAsync(60_000);
  await calls[1]?.reply(answer('told'));
  await vi.advanceTimersByTimeAsync(120_000);
  expect(told()).toEqual([undefined, 'phone-1']);
});
