import { appVersion, platformName } from './device';
import type { HttpAnswer, HttpError, HttpRequest } from './http';
import { sendRequest } from './send-request';

/** The result of every call through the shared client. A status below 400 is a success. */
// biome-ignore lint/suspicious/noExplicitAny: the edge where services answer
export interface IHttpResult<Data = any> {
  status: number;
  /** After a time-out undefined, after any other failure an empty list: other apps of the group rely on both. */
  data: Data;
  message: string;
  /** The raw answer of a failed call; its `data` is the service's error body. */
  response?: HttpAnswer;
  /** Nobody was reached: the service can't have got the request. */
  isUnsent?: boolean;
}

/** The result of every call through the older client. The status is null if no answer came. */
// biome-ignore lint/suspicious/noExplicitAny: the edge where services answer
export interface IOlderHttpResult<Data = any> {
  status: number | null;
  data: Data;
  message: string;
}

const DEFAULT_TIMEOUT_SECONDS = 60;
const OLDER_TIMEOUT_SECONDS = 30;

/** The status of a call without an answer. The service may still have done what it was asked for. */
export const NO_ANSWER = 504;

const commonHeaders = (headers: Record<string, string> = {}) => ({
  // Only answers need this header. It stays for a service that may look for it.
  'Access-Control-Allow-Origin': '*',
  'Content-Type': 'application/json',
  ...headers,
});

/**
 * Never throws: every outcome becomes a result record.
 * @param tellsVersion false for a service that wants no header with the app's version
 */
export async function callShared(
  request: HttpRequest,
  { tellsVersion = true } = {},
): Promise<IHttpResult> {
  try {
    const { status, data } = await sendRequest({
      ...request,
      timeoutSeconds: request.timeoutSeconds || DEFAULT_TIMEOUT_SECONDS,
      headers: {
        ...commonHeaders(request.headers),
        ...(tellsVersion && { appVersion }),
        os: platformName(),
      },
    });
    return { status, data, message: 'success' };
  } catch (error) {
    const failure = error as HttpError;
    const unsent = failure.isUnsent && { isUnsent: true };
    if (failure.timedOut) {
      return { status: NO_ANSWER, data: undefined, message: 'Request timed out', ...unsent };
    }
    return {
      status: failure.response?.status ?? NO_ANSWER,
      data: [],
      message: failure.message,
      ...(failure.response && { response: failure.response }),
      ...unsent,
    };
  }
}

/** As `callShared`, but without the headers `appVersion` and `os`. */
export async function callOlder(request: HttpRequest): Promise<IOlderHttpResult> {
  try {
    const { status, data } = await sendRequest({
      ...request,
      timeoutSeconds: request.timeoutSeconds || OLDER_TIMEOUT_SECONDS,
      headers: commonHeaders(request.headers),
    });
    return { status, data, message: 'success' };
  } catch (error) {
    const failure = error as HttpError;
    return { status: failure.response?.status ?? null, data: [], message: failure.message };
  }
}
