import { CapacitorHttp, type HttpOptions, type HttpResponse } from '@capacitor/core';
import { withFreshToken } from './access-token';
import { isNativePhone, platformName } from './device';
import {
  bodyText,
  type HttpAnswer,
  HttpError,
  type HttpRequest,
  readAnswer,
  sendRequest,
  withQuery,
} from './http';
import { readJson } from './stored-json';

/**
 * The phone's own HTTP client, outside the web view's cross-origin rules; browsers have only their usual one.
 * Fails as `sendRequest` does, and also for an answer that isn't JSON.
 */
export const sendNative = (request: HttpRequest): Promise<HttpAnswer> =>
  isNativePhone() ? withFreshToken(request, sendByPhone) : sendRequest(request);

async function sendByPhone(request: HttpRequest): Promise<HttpAnswer> {
  const found = await askPhone(request);
  const { status, headers } = found;
  const body = readBody(found);
  const answer = { status, headers, data: body ?? found.data };
  if (status < 200 || status > 299) {
    throw new HttpError(`Request failed with status code ${status}`, answer);
  }
  if (body === undefined) throw new HttpError('The answer is no JSON', answer);
  return readAnswer(request, answer);
}

/** Milliseconds for connecting. Android takes as long for each address of a host that is out of reach. */
export const CONNECTING = 15_000;

/** What the phone's client gives, whatever the status. Raises when there was no answer. */
export async function askPhone(
  request: HttpRequest,
  options?: Partial<HttpOptions>,
): Promise<HttpResponse> {
  const limit = request.timeout && request.timeout * 1000;
  const isAndroid = platformName() === 'android';
  try {
    return await CapacitorHttp.request({
      method: request.method.toUpperCase(),
      url: withQuery(request.url, request.query),
      // On a line that an earlier call has left open Android sends a call again by itself. So none leaves one.
      headers: isAndroid ? { ...request.headers, Connection: 'close' } : request.headers,
      data: bodyText(request.body),
      responseType: 'text',
      // An iPhone takes the first limit for the whole call.
      ...(limit && {
        connectTimeout: isAndroid ? Math.min(limit, CONNECTING) : limit,
        readTimeout: limit,
      }),
      ...options,
    });
  } catch (error) {
    const { message = 'Network Error', code } = error as { message?: string; code?: string };
    throw new HttpError(message, undefined, code === 'SocketTimeoutException');
  }
}

/** What an iPhone says in place of a body that it can't read, in the languages that it may say it in. */
const UNREADABLE =
  /^(The data couldn.t be read|Os dados não puderam ser lidos|Não foi possível ler os dados)/;

/**
 * The phone has read already what came as JSON: a second reading would take the text "0012" for a broken number.
 * Nothing for what isn't JSON.
 */
function readBody({ headers, data }: HttpResponse): unknown {
  if (typeof data !== 'string' || !data) return data ?? null;
  if (!isJson(headers)) return readJson(data);
  // An iPhone finds an empty body unreadable, too, and not every service tells its length.
  if (UNREADABLE.test(data)) return Number(header(headers, 'content-length')) ? undefined : '';
  // An Android phone leaves as it came what it can't read.
  return /^\s*[[{]/.test(data) ? undefined : data;
}

/** Whether the phone has read the body already. */
export const isJson = (headers: HttpResponse['headers']): boolean =>
  header(headers, 'content-type').includes('application/json');

/** Each phone writes the names of headers its own way. */
export function header(headers: HttpResponse['headers'], name: string): string {
  const [, value = ''] =
    Object.entries(headers).find(([given]) => given.toLowerCase() === name) ?? [];
  return value.toLowerCase();
}
