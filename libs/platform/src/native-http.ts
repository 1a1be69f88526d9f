import { CapacitorHttp } from '@capacitor/core';
import { type HttpAnswer, HttpError, type HttpRequest, withQuery } from './http';

/** The phone's own HTTP client, outside the web view's cross-origin rules. Its bodies arrive as text. */
export async function sendNative(request: HttpRequest): Promise<HttpAnswer> {
  const limit = request.timeout && request.timeout * 1000;
  const answer = await CapacitorHttp.request({
    method: request.method.toUpperCase(),
    url: withQuery(request.url, request.query),
    headers: request.headers,
    data: request.body,
    responseType: 'text',
    ...(limit && { connectTimeout: limit, readTimeout: limit }),
  });
  const result = { status: answer.status, headers: answer.headers, data: answer.data };
  if (answer.status < 200 || answer.status > 299) {
    throw new HttpError(`Request failed with status code ${answer.status}`, result);
  }
  return {
    ...result,
    data: typeof answer.data === 'string' ? JSON.parse(answer.data) : answer.data,
  };
}
