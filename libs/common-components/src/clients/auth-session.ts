import { clock, configureAccessToken, type IHttpResult, NO_ANSWER } from '@mobile/platform';
import { hasExpiredToken, service, sessionPermit, succeeded } from './auth-service';
import { decodeToken } from './token';
import { emitRightsCheckDue, sessionEvents, storePair, tokens } from './token-pair';

const REFRESH_AFTER_MS = 3 * 60 * 60_000;

// A hotspot's own page also comes with status 200: success needs what was asked for.
const hasPair = (result: IHttpResult) => succeeded(result) && Boolean(result.data?.accessToken);

export const accessToken = (): string => tokens.get('ACCESS_TOKEN') ?? '';
const refreshToken = () => tokens.get('REFRESH_TOKEN') ?? '';
configureAccessToken(accessToken, async () => (await refresh()) < 400);

export async function logout(): Promise<void> {
  await Promise.all([
    tokens.remove('ACCESS_TOKEN'),
    tokens.remove('REFRESH_TOKEN'),
    tokens.remove('RECEIVED_AT'),
  ]);
}

let loginAttempts = 0;

/**
 * Whether somebody has signed in since the app started, or has tried to. If not, the session of an earlier start goes on.
 */
export const hasSignedIn = () => loginAttempts > 0;

/**
 * Trades the identity service's token for a pair of the app's own service, and tells whether that worked. If the user
 * has begun another sign-in meanwhile, the late answer changes nothing.
 */
export async function login(identityToken: string): Promise<boolean> {
  const thisAttempt = ++loginAttempts;
  const result = await service.get(sessionPermit, '/v2/auth/login', { token: identityToken });
  if (thisAttempt !== loginAttempts) return false;
  if (hasPair(result)) await storePair(result.data);
  else await logout();
  return hasPair(result);
}

let refreshing: Promise<number> | undefined;

/**
 * Gives a status: below 400 with a new pair, 401 after a refusal, 504 without an answer. A refresh token works once, so
 * callers that come meanwhile get the answer of the refresh that is under way.
 */
export function refresh(): Promise<number> {
  refreshing ??= refreshPair().finally(() => {
    refreshing = undefined;
  });
  return refreshing;
}

async function refreshPair(): Promise<number> {
  const sent = refreshToken();
  const result = await service.get(sessionPermit, '/v2/auth/refresh', { token: sent });
  // The user has logged out meanwhile, or somebody has signed in.
  if (refreshToken() !== sent) return accessToken() ? 200 : 401;
  if (hasPair(result)) await storePair(result.data);
  if (hasExpiredToken(result)) {
    // The refresh token itself has ended, so the session surely has.
    await logout();
    sessionEvents.emitSessionEnd();
  } else if (result.status === 401) {
    // The session may be over, so the rights are checked. Otherwise each page would go on telling the user that the
    // line is bad.
    emitRightsCheckDue();
  }
  return succeeded(result) && !hasPair(result) ? NO_ANSWER : result.status;
}

/**
 * Gets a new pair when the present one is three hours old, and tells whether it was. The phone's clock may be hours
 * away from the service's, so only the phone's own note tells the token's age. If the clock was set back since, the
 * pair is refreshed, too.
 */
export async function refreshOrNot(): Promise<boolean> {
  const issued = decodeToken(accessToken())?.payload?.iat;
  if (!issued) return false;
  const received = tokens.get('RECEIVED_AT') ?? issued * 1000;
  if (clock.elapsedSince(received) < REFRESH_AFTER_MS) return false;
  console.warn('Token has expired, refreshing token now...');
  await refresh();
  return true;
}
