import { Agent, type IncomingHttpHeaders, request } from 'node:http';
import { text as readText } from 'node:stream/consumers';
import type { Platform } from './phone';

interface Options {
  method?: string;
  url: string;
  headers?: Record<string, string>;
  data?: unknown;
  readTimeout?: number;
}

interface HttpResponse {
  status?: number;
  headers: IncomingHttpHeaders;
  text: string;
}

/** What an iPhone gives for JSON that it can't read, and for an empty body. */
const IOS_PARSE_ERROR = 'The data couldn’t be read because it isn’t in the correct format.';

const IS_NUMBER = /^-?\d+(\.\d+)?$/;

/** Android uses the connection of an earlier request again, unless that one asked to have it closed. */
const keepAliveAgent = new Agent({ keepAlive: true });

/** The phone's own HTTP client: no cross-origin rules, and JSON has been read before the app gets it. */
export async function sendFromPhone(platform: Platform, options: Options) {
  const { status, headers, text } = await send(platform, options);
  const isJson = headers['content-type']?.includes('application/json');
  const parse = platform === 'ios' ? parseOnIphone : parseOnAndroid;
  return { status, headers, url: options.url, data: isJson ? parse(text) : text };
}

function send(platform: Platform, options: Options): Promise<HttpResponse> {
  const { method, url, headers, data, readTimeout = 600_000 } = options;
  // Only what was sent on a used connection is ever sent again. An iPhone repeats no POST, so each request gets a
  // connection of its own.
  const agent = platform === 'android' ? keepAliveAgent : false;
  const signal = AbortSignal.timeout(readTimeout);
  return new Promise((resolve, reject) => {
    const outgoing = request(url, { method, headers, agent, signal }, (response) => {
      const { statusCode: status, headers } = response;
      readText(response).then((text) => resolve({ status, headers, text }), reject);
    });
    outgoing.on('error', (error) => {
      // Android sends a request again when a used connection breaks before the response, a POST included.
      if (outgoing.reusedSocket && !signal.aborted) resolve(send(platform, options));
      else reject(error);
    });
    outgoing.end(typeof data === 'string' || data === undefined ? data : JSON.stringify(data));
  });
}

function parseOnIphone(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return IOS_PARSE_ERROR;
  }
}

/** Reads JSON as Capacitor does on Android: escaped characters stay escaped, and numbers may begin with 0. */
function parseOnAndroid(body: string): unknown {
  const text = body.trim();
  if (/^".*"$/.test(text)) return text.slice(1, -1);
  if (IS_NUMBER.test(text)) return Number(text);
  try {
    return text && JSON.parse(text);
  } catch {
    return body;
  }
}
