import { clock } from './clock';
import type { HttpAnswer, HttpError, HttpRequest } from './http';
import { decodeJwt } from './jwt';

let getToken = () => '';
let refreshToken = async () => false;

/**
 * Called by the code that keeps the tokens.
 * @param refresher gets a new token, and tells whether that worked
 */
export function configureAccessToken(
  getter: () => string,
  refresher?: () => Promise<boolean>,
): void {
  getToken = getter;
  if (refresher) refreshToken = refresher;
}

export const bearerHeader = (token = getToken()) => ({ Authorization: `Bearer ${token}` });

export const isExpiredToken = (answer?: Pick<HttpAnswer, 'status' | 'data'>): boolean =>
  answer?.status === 401 && answer.data?.error?.code === 'JWT_EXPIRED_TOKEN';

/** If a service has refused even a fresh token, its refusals trigger no refresh for this time. */
const REFUSAL_TTL_MS = 3 * 60 * 60 * 1000;

/** By "service user", in milliseconds. */
const refusedUntil = new Map<string, number>();

const isRefused = (serviceAndUser: string) =>
  (refusedUntil.get(serviceAndUser) ?? 0) > clock.now().getTime();

const carries = ({ headers }: HttpRequest, token: string) =>
  token !== '' && headers?.Authorization === bearerHeader(token).Authorization;

/** A refresh that fails only after this time has found no connection. For as long again, no other is tried. */
const OFFLINE_AFTER_MS = 10_000;

/** When a refresh last found no connection. */
let lastTimeoutAt = Number.NEGATIVE_INFINITY;

/** Without a connection, each call would otherwise wait for a refresh of its own. */
async function refreshUnlessOffline(): Promise<boolean> {
  if (clock.elapsedSince(lastTimeoutAt) < OFFLINE_AFTER_MS) return false;
  const now = () => clock.now().getTime();
  const startedAt = now();
  const isRefreshed = await refreshToken();
  if (!isRefreshed && now() - startedAt >= OFFLINE_AFTER_MS) lastTimeoutAt = now();
  return isRefreshed;
}

type Send = (request: HttpRequest) => Promise<HttpAnswer>;

/**
 * If a service refuses the access token, this refreshes it and repeats the request once. The app can't tell when a
 * token has ended: the phone's clock may be hours late, and a token can end before its time.
 */
export async function withFreshToken(request: HttpRequest, send: Send): Promise<HttpAnswer> {
  const sent = getToken();
  try {
    return await send(request);
  } catch (error) {
    const { response } = error as HttpError;
    if (response?.status !== 401 || !carries(request, sent)) throw error;
    const isExpired = isExpiredToken(response);
    const { refreshTokenOn = 'refused', refusalScope = new URL(request.url).origin } = request;
    if (refreshTokenOn === 'never' || (refreshTokenOn === 'expired' && !isExpired)) throw error;

    const serviceAndUser = `${refusalScope} ${decodeJwt<{ email?: string }>(sent)?.email}`;
    const mayHelp = isExpired || !isRefused(serviceAndUser);
    // Another call may have refreshed the token since this request was sent.
    const isRefreshed = getToken() !== sent || (mayHelp && (await refreshUnlessOffline()));
    if (!isRefreshed || !getToken()) throw error;
    return retryWithFreshToken(request, send, serviceAndUser);
  }
}

/** A service that refuses even the fresh token refuses the user, not the token. */
async function retryWithFreshToken(
  request: HttpRequest,
  send: Send,
  serviceAndUser: string,
): Promise<HttpAnswer> {
  try {
    return await send({ ...request, headers: { ...request.headers, ...bearerHeader() } });
  } catch (error) {
    if ((error as HttpError).response?.status === 401) {
      refusedUntil.set(serviceAndUser, clock.now().getTime() + REFUSAL_TTL_MS);
    }
    throw error;
  }
}
