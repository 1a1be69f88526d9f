import { bearerHeader } from './access-token';
import type { HttpAnswer, HttpRequest, Method } from './http';
import { callOlder, callShared, type IHttpResult, type IOlderHttpResult } from './http-result';
import { sendNatively } from './native-http';
import { sendRequest } from './send-request';

type Auth = 'bearer' | 'apiKey' | 'both' | 'none';

export interface ClientSettings<Via extends keyof ResultTypes> {
  baseUrl: string;
  auth: Auth;
  /**
   * How the calls go out, and what becomes of a failure.
   * - `shared`: with the app's headers, for up to 60 s. Every outcome is a result record. New clients take this one.
   * - `versionless`: the same, for a service that wants no header with the app's version.
   * - `older`: for up to 30 s. Every outcome is a record, whose status is null when nothing answered.
   * - `bare`: with the client's own headers alone. Throws for anything but a 2xx answer.
   * - `native`: as `bare`, by the phone's own client.
   */
  via: Via;
  apiKey?: string;
  timeoutSeconds?: number;
  /** After each 401 if missing. */
  refreshTokenOn?: HttpRequest['refreshTokenOn'];
}

interface ResultTypes {
  shared: IHttpResult;
  versionless: IHttpResult;
  older: IOlderHttpResult;
  bare: HttpAnswer;
  native: HttpAnswer;
}

const sendBy: { [Via in keyof ResultTypes]: (request: HttpRequest) => Promise<ResultTypes[Via]> } =
  {
    shared: (request) => callShared(request),
    versionless: (request) => callShared(request, { tellsVersion: false }),
    older: callOlder,
    bare: sendRequest,
    native: sendNatively,
  };

export interface CallOptions
  extends Omit<HttpRequest, 'method' | 'url' | 'responseType' | 'refreshTokenOn' | 'refusalScope'> {
  /** The answer's body as raw bytes. */
  isBinary?: boolean;
  /** Sent in place of the stored access token. If the service refuses it, no other token is tried. */
  token?: string;
}

/**
 * A type trick: the clients' methods that read from a service have `this: ReadPermit`, so a direct call doesn't
 * compile. They are called through `readFrom(client)`, which `useFetch`, `useLazyFetch` and `fetchOnce` of
 * @mobile/feature-kit give. So nobody forgets to refresh old data.
 */
export interface ReadPermit {
  readonly [readPermit]: true;
  /** Ends the calls once nobody waits for their answers any more. */
  readonly signal?: AbortSignal;
}
declare const readPermit: unique symbol;

/**
 * The same for methods that change something: they are called through `writeTo(client)`, which `write` and `writeOnce`
 * of @mobile/feature-kit give.
 */
export interface WritePermit extends ReadPermit {
  readonly [writePermit]: true;
}
declare const writePermit: unique symbol;

type Call<Answer> = (path: string, options?: CallOptions) => Promise<Answer>;
type ReadCall<Answer> = (
  permit: ReadPermit,
  path: string,
  options?: CallOptions,
) => Promise<Answer>;
type WriteCall<Answer> = (
  permit: WritePermit,
  path: string,
  options?: CallOptions,
) => Promise<Answer>;

export interface Client<Answer> {
  get: ReadCall<Answer>;
  head: ReadCall<Answer>;
  /** A POST that changes nothing, for queries that don't fit into a URL. */
  postQuery: ReadCall<Answer>;
  post: WriteCall<Answer>;
  put: WriteCall<Answer>;
  patch: WriteCall<Answer>;
  delete: WriteCall<Answer>;
}

export function defineClient<Via extends keyof ResultTypes>(
  settings: ClientSettings<Via>,
): Client<ResultTypes[Via]> {
  const { baseUrl, auth, via, refreshTokenOn, apiKey = '' } = settings;
  const call =
    (method: Method): Call<ResultTypes[Via]> =>
    (
      path,
      { isBinary, headers, token, timeoutSeconds = settings.timeoutSeconds, ...options } = {},
    ) =>
      sendBy[via]({
        ...options,
        method,
        url: baseUrl + path,
        timeoutSeconds,
        responseType: isBinary ? 'blob' : undefined,
        refusalScope: baseUrl, // other services may still take the token
        refreshTokenOn: token === undefined ? refreshTokenOn : 'never',
        headers: {
          'Content-Type': 'application/json',
          ...(auth === 'bearer' || auth === 'both' ? bearerHeader(token) : {}),
          ...(auth === 'apiKey' || auth === 'both' ? { apiKey } : {}),
          ...headers,
        },
      });
  /**
   * At run time, the permit only brings the signal that ends the call. Code that is built elsewhere may call without one.
   */
  const withPermit =
    (method: Method): ReadCall<ResultTypes[Via]> =>
    (permit, path, options) =>
      call(method)(path, { signal: permit?.signal, ...options });
  return {
    get: withPermit('get'),
    head: withPermit('head'),
    postQuery: withPermit('post'),
    post: withPermit('post'),
    put: withPermit('put'),
    patch: withPermit('patch'),
    delete: withPermit('delete'),
  };
}
