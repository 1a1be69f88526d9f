import {
  clock,
  defineClient,
  deviceInfo,
  type IHttpResult,
  isExpiredToken,
  isNativePhone,
  NO_ANSWER,
  network,
  path,
  readAccessTokenWith,
} from '@mobile/platform';
import secrets from '@mobile/secrets';
import { Api } from '@team_tovi/kelpa';
import type { IStore } from '../models';
import { type IPermission, offlinePermissions } from './offline-permissions';
import SettingsClient from './settings-client';
import { decodeToken, type IDecodedToken, type ITokenPayload } from './token';
import { tokenPair } from './token-pair';

export interface IUserDetail {
  cn: string;
  sAMAccountName: string;
  email: string;
  name: string;
  userPrincipalName: string;
  employeeID: string;
  department: string;
  title: string;
  mail: string;
}

export interface IPermissionAnswer {
  payload: ITokenPayload;
  permissions: IPermission[];
  /** The service could not be asked: this is what the token says, which may be hours old. */
  isFromToken?: boolean;
}

const REFRESH_AFTER = 3 * 60 * 60_000;
const SHORT_TIMEOUT = 5;

const base = secrets.ZADUVORIVU_AUTH_API;
// Here any other refusal is about the user.
const service = defineClient({ base, auth: 'bearer', via: 'shared', renewal: 'expired' });
const openService = defineClient({ base, auth: 'none', via: 'shared' });

const succeeded = ({ status }: IHttpResult) => status < 400;
// A hotspot's own page also comes with status 200: success needs what was asked for.
const hasPair = (result: IHttpResult) => succeeded(result) && Boolean(result.data?.accessToken);
const hasPermissions = (result: IHttpResult) =>
  succeeded(result) && Array.isArray(result.data?.permissions);
const hasExpiredToken = ({ response }: IHttpResult) => isExpiredToken(response);

const { tokens, keepPair, tellSessionEnd, ...session } = tokenPair();
const accessToken = () => tokens.get('ACCESS_TOKEN') ?? '';
const refreshToken = () => tokens.get('REFRESH_TOKEN') ?? '';
readAccessTokenWith(accessToken, async () => (await refresh()) < 400);

async function logout(): Promise<void> {
  await Promise.all([
    tokens.remove('ACCESS_TOKEN'),
    tokens.remove('REFRESH_TOKEN'),
    tokens.remove('RECEIVED_AT'),
  ]);
}

let logins = 0;

/**
 * Whether the identity service's token was taken for a pair of the app's own. While one sign-in still hangs the user
 * may have begun another: then the late answer changes nothing.
 */
async function login(identityToken: string): Promise<boolean> {
  const own = ++logins;
  const result = await service.get('/v2/auth/login', { token: identityToken });
  if (own !== logins) return false;
  if (hasPair(result)) await keepPair(result.data);
  else await logout();
  return hasPair(result);
}

/** The windows of a browser share one pair: they refresh it one after the other. A phone has just one. */
function inTurn(job: () => Promise<number>): Promise<number> {
  const locks = isNativePhone() ? undefined : globalThis.navigator?.locks;
  return locks ? locks.request('@auth', job) : job();
}

let refreshing: Promise<number> | undefined;

/** A refresh token works once, so callers that come meanwhile get the answer of the refresh under way. */
function refresh(): Promise<number> {
  const sent = refreshToken();
  refreshing ??= inTurn(() => refreshPair(sent)).finally(() => {
    refreshing = undefined;
  });
  return refreshing;
}

async function refreshPair(sent: string): Promise<number> {
  /** By another window of the browser, or by a logout. */
  const isReplaced = async () => {
    await tokens.look().catch(() => undefined);
    return refreshToken() !== sent;
  };
  const statusNow = () => (accessToken() ? 200 : 401);

  if (await isReplaced()) return statusNow();
  const result = await service.get('/v2/auth/refresh', { token: sent });
  if (await isReplaced()) return statusNow();
  if (hasPair(result)) await keepPair(result.data);
  if (hasExpiredToken(result)) {
    await logout();
    tellSessionEnd();
  }
  return succeeded(result) && !hasPair(result) ? NO_ANSWER : result.status;
}

/**
 * The phone's clock may be hours away from that of the service which has issued the token: only the phone's own note
 * tells how long ago that was. One that was set back since tells nothing, and a new token is due.
 */
async function refreshOrNot(): Promise<boolean> {
  const issued = decodeToken(accessToken())?.payload?.iat;
  if (!issued) return false;
  const received = tokens.get('RECEIVED_AT') ?? issued * 1000;
  if (Math.abs(clock.now().getTime() - received) < REFRESH_AFTER) return false;
  console.warn('Token has expired, refreshing token now...');
  await refresh();
  return true;
}

async function validate(token = accessToken()) {
  if (!token) return undefined;
  const ask = (token: string) => service.get('/v2/auth/validate', { token });
  let result = await ask(token);
  if (hasExpiredToken(result) && (await refresh()) === 200) result = await ask(accessToken());
  return succeeded(result) ? result.data : undefined;
}

/** The milliseconds until the service answered, failed or ran out of time; a phone that slept meanwhile adds none. */
async function measureRTT(): Promise<number> {
  const start = performance.now();
  await openService.head('/ping', { timeout: SHORT_TIMEOUT });
  return Math.min(Math.round(performance.now() - start), SHORT_TIMEOUT * 1000);
}

/** A check that fails never asks the user to update. */
async function checkVersion(version: string): Promise<boolean> {
  const result = await service.get(path`/v2/auth/version/${version}`);
  return succeeded(result) ? (result.data?.isUpdated ?? true) : true;
}

async function veqTutorial(): Promise<Blob | undefined> {
  const result = await service.get('/v2/auth/veqTutorial', { bytes: true });
  return succeeded(result) && result.data?.size ? result.data : undefined;
}

function getInfo({ payload }: { payload?: ITokenPayload }): IUserDetail {
  const user = payload?.meta_data?.user ?? {};
  return {
    cn: user.name ?? '',
    sAMAccountName: user.ad ?? '',
    email: user.email ?? '',
    name: user.name ?? '',
    userPrincipalName: user.userPrincipalName ?? '',
    employeeID: user.employeeID ?? '',
    department: user.department ?? '',
    title: user.title ?? '',
    mail: user.email ?? '',
  };
}

function reportUncheckedPermissions(): undefined {
  Api.snackbar.error({ text: 'Erro ao verificar permissões', closable: true });
}

function permissionOffline(selectedStore?: IStore): IPermissionAnswer | undefined {
  const token = decodeToken(accessToken());
  if (!token) return reportUncheckedPermissions();
  const home = token.payload?.meta_data?.defaultStore;
  return {
    payload: token.payload,
    permissions: offlinePermissions(token, home, selectedStore),
    isFromToken: true,
  };
}

/**
 * What the user may do in the selected store: by the service, or by the stored token while the service can't be
 * asked. No answer means that the session is over.
 */
async function permission(
  token: string | undefined,
  selectedStore: IStore | undefined,
  version: string,
  deviceToken: string | undefined,
  isConnected: boolean,
): Promise<IPermissionAnswer | undefined> {
  const inUse = token ?? accessToken();
  if (!inUse) return reportUncheckedPermissions();
  if (!isConnected) return permissionOffline(selectedStore);

  const ask = async (token: string) => {
    const [{ connectionType }, deviceDetail] = await Promise.all([network.status(), deviceInfo()]);
    const rtt = SettingsClient.get('RTT', []);
    return service.ask('/v2/auth/permission', {
      token,
      timeout: SHORT_TIMEOUT,
      body: { selectedStore, version, deviceToken, rtt, connectionType, deviceDetail },
    });
  };

  let result = await ask(inUse);
  if (hasExpiredToken(result)) {
    const status = await refresh();
    // Only a refusal ends the session. A service that fails to renew the token in the morning may do so a minute later.
    if (status < 400) result = await ask(accessToken());
    else if (status !== 401) return permissionOffline(selectedStore);
  }
  if (hasPermissions(result)) return result.data;
  return result.status === 401 ? undefined : permissionOffline(selectedStore);
}

export default {
  ...tokens,
  ...session,
  login,
  refreshOrNot,
  validate,
  refresh,
  measureRTT,
  checkVersion,
  veqTutorial,
  decodeWithoutValidate: (token: string): IDecodedToken | undefined => decodeToken(token),
  logout,
  getInfo,
  permission,
  getPermissions: offlinePermissions,
};
