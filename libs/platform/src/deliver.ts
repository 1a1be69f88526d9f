import type { HttpOptions, HttpResponse } from '@capacitor/core';
import { withFreshToken } from './access-token';
import { isNativePhone, platformName } from './device';
import { type HttpAnswer, HttpError, type HttpRequest, judgeAnswer, sendRequest } from './http';
import { askPhone, CONNECTING, header, isJson } from './native-http';
import { parseJson } from './parse-json';
import { readJson } from './stored-json';

/**
 * Sends a request as `sendRequest` does, with one exception: on Android, what may arrive only once goes out by the
 * phone's own client. The web view there repeats calls by itself, a POST included, when a line that was used before
 * breaks. All lines break when the phone leaves its Wi-Fi.
 */
export async function deliver(request: HttpRequest): Promise<HttpAnswer> {
  if (request.isOnceOnly && isNativePhone() && platformName() === 'android') {
    try {
      return await withFreshToken(request, sendOnce);
    } catch (error) {
      if (!(error as Error).message.includes(CHAIN_BROKEN)) throw error;
    }
  }
  return sendRequest(request);
}

/**
 * Android's words when a service has left a certificate out of its chain. Nothing has been sent then, and the web view
 * can do what the phone's client can't: fetch the missing certificate. After any other failure the web view might send
 * the request a second time.
 */
const CHAIN_BROKEN = 'Trust anchor for certification path';

/** Sends the request by the phone's own client. Service and caller notice no difference from a call of the page. */
async function sendOnce(request: HttpRequest): Promise<HttpAnswer> {
  const headers = {
    ...request.headers,
    Origin: location.origin,
    'User-Agent': navigator.userAgent,
  };
  const found = await inTime(holdOn({ ...request, headers }), request.timeout);
  const { status } = found;
  if (status >= 300 && status < 400) throw new HttpError('A redirect came in place of an answer');
  // A service lets pages read its own failures, too. A gateway in front of it doesn't, and may have passed the call on.
  if (status >= 500 && !header(found.headers, 'access-control-allow-origin')) {
    throw new HttpError('A gateway failed in place of the service');
  }
  return judgeAnswer(request, { status, headers: found.headers, data: readBody(found) });
}

/**
 * Android's words when it reached nobody: nothing has been sent. The kind of error doesn't tell, since a time-out may also
 * come after the service has it all.
 */
const UNREACHED = /^(failed to connect|unable to resolve host) /i;

/**
 * Milliseconds between two tries. For two seconds Android remembers that it didn't find a host, and doesn't look again.
 */
const PAUSE = 2500;

/**
 * Milliseconds that a further try may take to connect to each address of the host. So all addresses have had their turn
 * before the user is told that it failed.
 */
const CONNECTING_AGAIN = 5000;

/**
 * Tries again until the time is up, as long as nobody is reached: people soon walk out of a dead spot. When the first
 * try fails at once, there is no network at all, and no other try follows.
 */
async function holdOn(request: HttpRequest): Promise<HttpResponse> {
  const spent = stopwatch();
  let limits: Partial<HttpOptions> = {};
  for (;;) {
    const begun = spent();
    try {
      return await askPhone(request, { disableRedirects: true, ...limits });
    } catch (error) {
      const took = spent() - begun;
      const failure = error as HttpError;
      failure.isUnsent = UNREACHED.test(failure.message);
      if (!failure.isUnsent || spent() < PAUSE) throw error;
      await new Promise((resolve) => setTimeout(resolve, PAUSE));
      // The phone may have slept meanwhile. What goes out hours later would arrive after the user was told that it
      // failed.
      const left = (request.timeout ?? 0) * 1000 - spent();
      // Android looks for a host as long as it likes, and no try can be called back. The next one may take as long as
      // this one.
      if (left < CONNECTING || left + CONNECTING < took) throw error;
      limits = { connectTimeout: CONNECTING_AGAIN, readTimeout: left };
    }
  }
}

/**
 * Gives the milliseconds that have passed since this call, in whole numbers: Android takes no other limits. It goes by
 * two clocks, since one stands still while the phone sleeps, and the other can be set.
 */
function stopwatch(): () => number {
  const [awake, day] = [performance.now(), Date.now()];
  return () => Math.round(Math.max(performance.now() - awake, Date.now() - day));
}

/** Android sets no limit to the sending: on a dead line it would take many minutes to give up. */
async function inTime<Answer>(answer: Promise<Answer>, seconds?: number): Promise<Answer> {
  if (!seconds) return answer;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = new Promise<never>((_, reject) => {
    const giveUp = () => reject(new HttpError('Request timed out', undefined, true));
    timer = setTimeout(giveUp, CONNECTING + seconds * 1000);
  });
  return Promise.race([answer, end]).finally(() => clearTimeout(timer));
}

/** Android takes the quotes off a text that was sent as JSON. All else is left as it came. */
function readBody({ headers, data }: HttpResponse): unknown {
  if (typeof data !== 'string') return data;
  return isJson(headers) ? (readJson(`"${data}"`) ?? data) : parseJson(data);
}
