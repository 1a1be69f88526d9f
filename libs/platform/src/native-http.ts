import { CapacitorHttp, type HttpOptions, type HttpResponse } from '@capacitor/core';
import { withFreshToken } from './access-token';
import { isNativePhone, platformName } from './device';
import {
  bodyText,
  type HttpAnswer,
  HttpError,
  type HttpRequest,
  parseAsRequested,
  sendByFetch,
  withQuery,
} from './http';
import { parseJsonOrNothing } from './parse-json';

/**
 * The phone's own HTTP client, outside the web view's cross-origin rules; browsers have only their usual one.
 * Fails as `sendByFetch` does, and also for an answer that isn't JSON.
 */
export const sendNatively = (request: HttpRequest): Promise<HttpAnswer> =>
  isNativePhone() ? withFreshToken(request, fetchNatively) : sendByFetch(request);

async function fetchNatively(request: HttpRequest): Promise<HttpAnswer> {
  const response = await requestNatively(request);
  const { status, headers } = response;
  const body = readBody(response);
  const answer = { status, headers, data: body ?? response.data };
  if (status < 200 || status > 299) {
    throw new HttpError(`Request failed with status code ${status}`, answer);
  }
  if (body === undefined) throw new HttpError('The answer is no JSON', answer);
  return parseAsRequested(request, answer);
}

/** If a host can't be reached, Android takes this time for each of its addresses. */
export const CONNECT_TIMEOUT_MS = 15_000;

/** Gives every answer, even a refusal. Throws when no answer came. */
export async function requestNatively(
  request: HttpRequest,
  options?: Partial<HttpOptions>,
): Promise<HttpResponse> {
  const limit = request.timeoutSeconds && request.timeoutSeconds * 1000;
  const isAndroid = platformName() === 'android';
  try {
    return await CapacitorHttp.request({
      method: request.method.toUpperCase(),
      url: withQuery(request.url, request.query),
      // Android may send a call twice if the one before has left its connection open.
      headers: isAndroid ? { ...request.headers, Connection: 'close' } : request.headers,
      data: bodyText(request.body),
      responseType: 'text',
      // An iPhone applies `connectTimeout` to the whole call.
      ...(limit && {
        connectTimeout: isAndroid ? Math.min(limit, CONNECT_TIMEOUT_MS) : limit,
        readTimeout: limit,
      }),
      ...options,
    });
  } catch (error) {
    const { message = 'Network Error', code } = error as { message?: string; code?: string };
    // Android's code. Nobody asks for `timedOut` on an iPhone.
    throw new HttpError(message, undefined, { timedOut: code === 'SocketTimeoutException' });
  }
}

/** The text that an iPhone gives in place of an unreadable body, in the languages that it may use. */
const UNREADABLE =
  /^(The data couldn.t be read|Os dados não puderam ser lidos|Não foi possível ler os dados)/;

/**
 * Gives nothing if the body is no JSON. If the answer's type is JSON, the phone has parsed the body already: parsing it
 * again would take the text "0012" for a broken number.
 */
function readBody({ headers, data }: HttpResponse): unknown {
  if (typeof data !== 'string' || !data) return data ?? null;
  if (!isJson(headers)) return parseJsonOrNothing(data);
  // An iPhone gives this text for an empty body, too. If the service doesn't tell the length, the body counts as empty.
  if (UNREADABLE.test(data)) return Number(getHeader(headers, 'content-length')) ? undefined : '';
  // An Android phone gives an unreadable body as a text. If that text begins as JSON does, its end got lost.
  return /^\s*[[{]/.test(data) ? undefined : data;
}

/** Whether the phone has read the body already. */
export const isJson = (headers: HttpResponse['headers']): boolean =>
  getHeader(headers, 'content-type').includes('application/json');

/** Gives the value in small letters. Phones differ in how they write the names. */
export function getHeader(headers: HttpResponse['headers'], name: string): string {
  const [, value = ''] =
    Object.entries(headers).find(([given]) => given.toLowerCase() === name) ?? [];
  return value.toLowerCase();
}
