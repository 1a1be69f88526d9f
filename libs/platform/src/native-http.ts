import { CapacitorHttp, type HttpResponse } from '@capacitor/core';
import { withFreshToken } from './access-token';
import { isNativePhone } from './device';
import {
  type HttpAnswer,
  HttpError,
  type HttpRequest,
  readAnswer,
  sendRequest,
  withQuery,
} from './http';

/**
 * The phone's own HTTP client, outside the web view's cross-origin rules; browsers have only their usual one.
 * Fails as `sendRequest` does, and also for an answer that isn't JSON.
 */
export const sendNative = (request: HttpRequest): Promise<HttpAnswer> =>
  isNativePhone() ? withFreshToken(request, sendOnce) : sendRequest(request);

async function sendOnce(request: HttpRequest): Promise<HttpAnswer> {
  const { status, headers, data } = await ask(request);
  const body = readJson(data);
  const answer = { status, headers, data: body ?? data };
  if (status < 200 || status > 299) {
    throw new HttpError(`Request failed with status code ${status}`, answer);
  }
  if (body === undefined && data) throw new HttpError('The answer is no JSON', answer);
  return readAnswer(request, answer);
}

async function ask(request: HttpRequest): Promise<HttpResponse> {
  const limit = request.timeout && request.timeout * 1000;
  try {
    return await CapacitorHttp.request({
      method: request.method.toUpperCase(),
      url: withQuery(request.url, request.query),
      headers: request.headers,
      data: request.body,
      responseType: 'text',
      ...(limit && { connectTimeout: limit, readTimeout: limit }),
    });
  } catch (error) {
    throw new HttpError(error instanceof Error ? error.message : 'Network Error');
  }
}

/** The phone leaves some bodies as text and parses others. */
function readJson(data: unknown): unknown {
  if (typeof data !== 'string') return data;
  try {
    return JSON.parse(data);
  } catch {
    return undefined;
  }
}
