import { deviceInfo, type IHttpResult, network, path } from '@mobile/platform';
import { Api } from '@team_tovi/kelpa';
import type { IStore } from '../models';
import { hasExpiredToken, publicService, service, sessionPermit, succeeded } from './auth-service';
import { accessToken, hasSignedIn, login, logout, refresh, refreshOrNot } from './auth-session';
import { type IPermission, offlinePermissions } from './offline-permissions';
import SettingsClient from './settings-client';
import { decodeToken, type IDecodedToken, type ITokenPayload } from './token';
import { sessionEvents, tokens } from './token-pair';

/**
 * The service that knows who the users are and what they may do. auth-session.ts signs in and out, and renews the
 * tokens.
 */

export interface IUserDetail {
  cn: string;
  /** The login. */
  sAMAccountName: string;
  email: string;
  name: string;
  userPrincipalName: string;
  /** The CPF. */
  employeeID: string;
  department: string;
  title: string;
  mail: string;
}

export interface IPermissionAnswer {
  payload: ITokenPayload;
  permissions: IPermission[];
  /** From the token, which may be hours old: the service could not be asked. */
  isFromToken?: boolean;
}

/** For calls that hold up the start. */
const SHORT_TIMEOUT_SECONDS = 5;

const hasPermissions = (result: IHttpResult) =>
  succeeded(result) && Array.isArray(result.data?.permissions);

/** Nothing when the service refuses the token, or can't be asked. */
async function validate(token = accessToken()) {
  if (!token) return undefined;
  const fetchValidation = (token: string) =>
    service.get(sessionPermit, '/v2/auth/validate', { token });
  let result = await fetchValidation(token);
  if (hasExpiredToken(result) && (await refresh()) === 200)
    result = await fetchValidation(accessToken());
  return succeeded(result) ? result.data : undefined;
}

/** `isAnswered` is true after a refusal, too. `rtt` is in milliseconds; a phone that slept meanwhile adds none. */
async function ping(): Promise<{ isAnswered: boolean; rtt: number }> {
  const start = performance.now();
  const result = await publicService.head(sessionPermit, '/ping', {
    timeoutSeconds: SHORT_TIMEOUT_SECONDS,
  });
  const rtt = Math.min(Math.round(performance.now() - start), SHORT_TIMEOUT_SECONDS * 1000);
  return { isAnswered: succeeded(result) || result.response !== undefined, rtt };
}

const measureRTT = async (): Promise<number> => (await ping()).rtt;

/** True if the check fails, so that nobody is asked to update for nothing. */
async function checkVersion(version: string): Promise<boolean> {
  const result = await service.get(sessionPermit, path`/v2/auth/version/${version}`);
  return succeeded(result) ? (result.data?.isUpdated ?? true) : true;
}

/** The tutorial on how to ask for a store by a ticket (VEQ), as a PDF. */
async function veqTutorial(): Promise<Blob | undefined> {
  const result = await service.get(sessionPermit, '/v2/auth/veqTutorial', { isBinary: true });
  return succeeded(result) && result.data?.size ? result.data : undefined;
}

/** What the token doesn't say is an empty text. */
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
 * What the user may do in the selected store, by the service or, while it can't be asked, by the stored token. No
 * answer means that the session is over.
 * @param token in place of the stored one
 * @param deviceToken the address of this phone for push notices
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

  const fetchPermissions = async (token: string) => {
    const [{ connectionType }, deviceDetail] = await Promise.all([network.status(), deviceInfo()]);
    // Tells the service how good the line is.
    const rtt = SettingsClient.get('RTT', []);
    return service.postQuery(sessionPermit, '/v2/auth/permission', {
      token,
      timeoutSeconds: SHORT_TIMEOUT_SECONDS,
      body: { selectedStore, version, deviceToken, rtt, connectionType, deviceDetail },
    });
  };

  let result = await fetchPermissions(inUse);
  if (hasExpiredToken(result)) {
    const status = await refresh();
    // Only a refusal ends the session: a service that fails to refresh the token may do so a minute later.
    if (status < 400) result = await fetchPermissions(accessToken());
    else if (status !== 401) return permissionOffline(selectedStore);
  }
  if (hasPermissions(result)) return result.data;
  return result.status === 401 ? undefined : permissionOffline(selectedStore);
}

export default {
  ...tokens, // reads and stores the tokens
  ...sessionEvents, // tells when it ends, and when to check rights
  login,
  hasSignedIn,
  refreshOrNot, // only after three hours
  validate,
  refresh,
  ping,
  measureRTT,
  checkVersion,
  veqTutorial,
  decodeWithoutValidate: (token: string): IDecodedToken | undefined => decodeToken(token),
  logout,
  getInfo,
  permission,
  /** By the token alone, unlike `permission`. */
  getPermissions: offlinePermissions,
};
