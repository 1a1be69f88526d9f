import {
  clock,
  type IHttpResult,
  isNativePhone,
  NO_ANSWER,
  readAccessTokenWith,
} from '@mobile/platform';
import { forSession, hasExpiredToken, service, succeeded } from './auth-service';
import { decodeToken } from './token';
import { tokenPair } from './token-pair';

const REFRESH_AFTER = 3 * 60 * 60_000;

// A hotspot's own page also comes with status 200: success needs what was asked for.
const hasPair = (result: IHttpResult) => succeeded(result) && Boolean(result.data?.accessToken);

const { tokens, keepPair, tellRenewal, ...listening } = tokenPair();

export { listening, tokens };

export const accessToken = (): string => tokens.get('ACCESS_TOKEN') ?? '';
const refreshToken = () => tokens.get('REFRESH_TOKEN') ?? '';
readAccessTokenWith(accessToken, async () => (await refresh()) < 400);

export async function logout(): Promise<void> {
  await Promise.all([
    tokens.remove('ACCESS_TOKEN'),
    tokens.remove('REFRESH_TOKEN'),
    tokens.remove('RECEIVED_AT'),
  ]);
}

let logins = 0;

/** Whether this start of the app has seen a sign-in, or goes on with that of an earlier one. */
export const hasSignedIn = () => logins > 0;

/**
 * Whether the identity service's token was taken for a pair of the app's own. While one sign-in still hangs the user
 * may have begun another: then the late answer changes nothing.
 */
export async function login(identityToken: string): Promise<boolean> {
  const own = ++logins;
  const result = await service.get(forSession, '/v2/auth/login', { token: identityToken });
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
export function refresh(): Promise<number> {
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
  const result = await service.get(forSession, '/v2/auth/refresh', { token: sent });
  if (await isReplaced()) return statusNow();
  if (hasPair(result)) await keepPair(result.data);
  if (hasExpiredToken(result)) {
    await logout();
    listening.tellSessionEnd();
  } else if (result.status === 401) {
    // The session may be over all the same: pages would only go on blaming the line.
    tellRenewal();
  }
  return succeeded(result) && !hasPair(result) ? NO_ANSWER : result.status;
}

/**
 * The phone's clock may be hours away from that of the service which has issued the token: only the phone's own note
 * tells how long ago that was. One that was set back since tells nothing, and a new token is due.
 */
export async function refreshOrNot(): Promise<boolean> {
  const issued = decodeToken(accessToken())?.payload?.iat;
  if (!issued) return false;
  const received = tokens.get('RECEIVED_AT') ?? issued * 1000;
  if (Math.abs(clock.now().getTime() - received) < REFRESH_AFTER) return false;
  console.warn('Token has expired, refreshing token now...');
  await refresh();
  return true;
}
