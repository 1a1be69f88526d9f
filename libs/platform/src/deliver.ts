import type { HttpResponse } from '@capacitor/core';
import { withFreshToken } from './access-token';
import { isNativePhone, platformName } from './device';
import { type HttpAnswer, HttpError, type HttpRequest, judgeAnswer, sendRequest } from './http';
import { askPhone, CONNECTING, header, isJson } from './native-http';
import { parseJson } from './parse-json';
import { readJson } from './stored-json';

/**
 * As `sendRequest`. Android's web view sends a call again by itself, a POST included, when a line that an earlier call has
 * used breaks before the answer, and all of them do when the phone leaves its Wi-Fi. So what may arrive only once goes out
 * by the phone's own client there.
 */
export const deliver = (request: HttpRequest): Promise<HttpAnswer> =>
  request.isOnceOnly && isNativePhone() && platformName() === 'android'
    ? withFreshToken(request, sendAsPage)
    : sendRequest(request);

/** The service is told the same as by the page, and the caller gets the same. */
async function sendAsPage(request: HttpRequest): Promise<HttpAnswer> {
  const headers = {
    ...request.headers,
    Origin: location.origin,
    'User-Agent': navigator.userAgent,
  };
  const found = await inTime(
    askPhone({ ...request, headers }, { disableRedirects: true }),
    request.timeout,
  );
  const { status } = found;
  if (status >= 300 && status < 400) throw new HttpError('A redirect came in place of an answer');
  // A service lets pages read its own failures, too. A gateway in front of it doesn't, and may have passed the call on.
  if (status >= 500 && !header(found.headers, 'access-control-allow-origin')) {
    throw new HttpError('A gateway failed in place of the service');
  }
  return judgeAnswer(request, { status, headers: found.headers, data: readBody(found) });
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

/** Of a text that was sent as JSON Android takes the quotes off, and leaves all else as it was. */
function readBody({ headers, data }: HttpResponse): unknown {
  if (typeof data !== 'string') return data;
  return isJson(headers) ? (readJson(`"${data}"`) ?? data) : parseJson(data);
}
