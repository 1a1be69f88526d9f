import { clock } from './clock';
import type { HttpAnswer, HttpError, HttpRequest } from './http';
import { readJwt } from './jwt';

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

const REFUSAL_LASTS = 3 * 60 * 60 * 1000;

/** Services that refuse a user with a fresh token too, and until when another renewal would change nothing. */
const refusing = new Map<string, number>();

const isRefusing = (refusal: string) => (refusing.get(refusal) ?? 0) > clock.now().getTime();

const carries = ({ headers }: HttpRequest, token: string) =>
  token !== '' && headers?.Authorization === bearer(token).Authorization;

/**
 * Has the access token renewed when a service refuses it, and repeats the request once. Only the service can tell: the
 * phone's clock may be hours late, and a token can end before its time. A service that refuses the fresh one as well
 * means the user.
 */
export async function withFreshToken(
  request: HttpRequest,
  send: (request: HttpRequest) => Promise<HttpAnswer>,
): Promise<HttpAnswer> {
  const sent = read();
  try {
    return await send(request);
  } catch (error) {
    const { response } = error as HttpError;
    if (response?.status !== 401 || !carries(request, sent)) throw error;
    const { renewal = 'refused', service = new URL(request.url).origin } = request;
    if (renewal === 'never' || (renewal === 'expired' && !isExpiredToken(response))) throw error;
    const refusal = `${service} ${readJwt<{ email?: string }>(sent)?.email}`;
    // Another call may have had it renewed since this one was sent.
    const isRenewed =
      read() !== sent || ((isExpiredToken(response) || !isRefusing(refusal)) && (await renew()));
    if (!isRenewed || !read()) throw error;
    return await send({ ...request, headers: { ...request.headers, ...bearer() } }).catch(
      (repeated: HttpError) => {
        if (repeated.response?.status === 401) {
          refusing.set(refusal, clock.now().getTime() + REFUSAL_LASTS);
        }
        throw repeated;
      },
    );
  }
}
