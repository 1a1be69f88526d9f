import type { HttpAnswer, HttpError, HttpRequest } from './http';

let read = () => '';
let renew = async () => false;

/**
 * The keeper of the tokens says here how to read the current one, which every call does anew, and how to have it
 * renewed: whether there is a fresh one then.
 */
export function readAccessTokenWith(reader: () => string, renewer?: () => Promise<boolean>): void {
  read = reader;
  if (renewer) renew = renewer;
}

export const bearer = (token = read()) => ({ Authorization: `Bearer ${token}` });

export const isExpiredToken = (answer?: Pick<HttpAnswer, 'status' | 'data'>): boolean =>
  answer?.status === 401 && answer.data?.error?.code === 'JWT_EXPIRED_TOKEN';

/**
 * Has the access token renewed when the service finds it expired, and repeats the request once. The phone's clock
 * can't tell when that will be: it may be hours late.
 */
export async function withFreshToken(
  request: HttpRequest,
  send: (request: HttpRequest) => Promise<HttpAnswer>,
): Promise<HttpAnswer> {
  const sent = read();
  const isCarried = sent !== '' && request.headers?.Authorization === bearer(sent).Authorization;
  try {
    return await send(request);
  } catch (error) {
    const { response } = error as HttpError;
    if (!isCarried || request.hasOwnRenewal || !isExpiredToken(response)) throw error;
    // Another call may have had it renewed since this one was sent.
    const isRenewed = read() !== sent || (await renew());
    if (!isRenewed || !read()) throw error;
    return send({ ...request, headers: { ...request.headers, ...bearer() } });
  }
}
