import type { HttpOptions, HttpResponse } from '@capacitor/core';
import { withFreshToken } from './access-token';
import { isNativePhone, platformName } from './device';
import {
  checkAnswer,
  type HttpAnswer,
  HttpError,
  type HttpRequest,
  sendByFetch,
  timeoutError,
} from './http';
import { CONNECT_TIMEOUT_MS, getHeader, isJson, requestNatively } from './native-http';
import { parseJsonOrNothing, parseJsonOrText } from './parse-json';

/**
 * Sends a request by `fetch`, but on Android by the phone's own client if it must not arrive twice. The web view there
 * may repeat any call when its connection breaks, and all connections break when the phone leaves its Wi-Fi.
 */
export async function sendRequest(request: HttpRequest): Promise<HttpAnswer> {
  if (request.isOnceOnly && isNativePhone() && platformName() === 'android') {
    try {
      return await withFreshToken(request, sendOnce);
    } catch (error) {
      if (!(error as Error).message.includes(INCOMPLETE_CERTIFICATE_CHAIN)) throw error;
    }
  }
  return sendByFetch(request);
}

/**
 * Android's error when a service has left a certificate out of its chain. Nothing was sent then, and the web view can
 * fetch the missing certificate, so it may send the request. After any other error, the request might go out twice.
 */
const INCOMPLETE_CERTIFICATE_CHAIN = 'Trust anchor for certification path';

/** By the phone's own client, with the headers that a page sends. */
async function sendOnce(request: HttpRequest): Promise<HttpAnswer> {
  const headers = {
    ...request.headers,
    Origin: location.origin,
    'User-Agent': navigator.userAgent,
  };
  const response = await withTimeout(
    retryUntilConnected({ ...request, headers }),
    request.timeoutSeconds,
  );
  const { status } = response;
  if (status >= 300 && status < 400) throw new HttpError('A redirect came in place of an answer');
  // A service marks its own failures as readable for pages. Without that mark, a gateway has failed, which may have
  // passed the call on. So this error has no status: it counts as a call without an answer.
  if (status >= 500 && !getHeader(response.headers, 'access-control-allow-origin')) {
    throw new HttpError('A gateway failed in place of the service');
  }
  return checkAnswer(request, { status, headers: response.headers, data: readBody(response) });
}

/**
 * Android's errors when it could not connect, so that nothing was sent. A time-out doesn't tell: the service may have
 * the whole request by then.
 */
const NOT_CONNECTED = /^(failed to connect|unable to resolve host) /i;

/** With fewer milliseconds left, the ERP could not answer a further try in time. */
const MIN_ANSWER_TIME_MS = 15_000;

/** If Android doesn't find a host, it looks for it again only after two seconds. */
const RETRY_DELAY_MS = 2500;

/**
 * For each address of the host, in a further try. It is short, so that all can be tried before the user is told of a
 * failure.
 */
const RETRY_CONNECT_TIMEOUT_MS = 5000;

/**
 * Tries again until the time is up, as long as no connection can be made: people soon walk out of a dead spot. If the
 * first try fails at once, the phone has no network at all, and this doesn't try again.
 */
async function retryUntilConnected(request: HttpRequest): Promise<HttpResponse> {
  const elapsed = startStopwatch();
  let timeouts: Partial<HttpOptions> = {};
  for (;;) {
    const startedAt = elapsed();
    try {
      return await requestNatively(request, { disableRedirects: true, ...timeouts });
    } catch (error) {
      const took = elapsed() - startedAt;
      const failure = error as HttpError;
      failure.isUnsent = NOT_CONNECTED.test(failure.message);
      if (!failure.isUnsent || elapsed() < RETRY_DELAY_MS) throw error;
      await new Promise((resolve) => setTimeout(resolve, RETRY_DELAY_MS));
      // The phone may have slept meanwhile. After hours, nothing is sent any more, since the user was told that it
      // failed.
      const left = (request.timeoutSeconds ?? 0) * 1000 - elapsed();
      const leftUntilFailure = left + CONNECT_TIMEOUT_MS; // see `withTimeout`
      // Android may look for a host for any time, and a try can't be stopped: the next one may take as long as this one.
      if (left < MIN_ANSWER_TIME_MS || leftUntilFailure < took) throw error;
      timeouts = { connectTimeout: RETRY_CONNECT_TIMEOUT_MS, readTimeout: left };
    }
  }
}

/**
 * Counts whole milliseconds, since Android takes no other limits. Two clocks are needed: one stands still while the
 * phone sleeps, and the user can set the other.
 */
function startStopwatch(): () => number {
  const [awake, day] = [performance.now(), Date.now()];
  return () => Math.round(Math.max(performance.now() - awake, Date.now() - day));
}

/** Android has no limit for the sending itself, which can take many minutes without reception. */
async function withTimeout<Answer>(answer: Promise<Answer>, seconds?: number): Promise<Answer> {
  if (!seconds) return answer;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(timeoutError()), CONNECT_TIMEOUT_MS + seconds * 1000);
  });
  return Promise.race([answer, end]).finally(() => clearTimeout(timer));
}

/** Android takes the quotes off a text that was sent as JSON. All else is left as it came. */
function readBody({ headers, data }: HttpResponse): unknown {
  if (typeof data !== 'string') return data;
  return isJson(headers) ? (parseJsonOrNothing(`"${data}"`) ?? data) : parseJsonOrText(data);
}
