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

interface Answer {
  status?: number;
  headers: IncomingHttpHeaders;
  text: string;
}

/** What an iPhone gives for JSON that it can't read, and for an empty body. */
const UNREADABLE = 'The data couldn’t be read because it isn’t in the correct format.';

const IS_NUMBER = /^-?\d+(\.\d+)?$/;

/** Android sends a call on the line of an earlier one, unless that one asked to have it closed. */
const keptLines = new Agent({ keepAlive: true });

/** The phone's own HTTP client: no cross-origin rules, and JSON has been read before the app gets it. */
export async function sendFromPhone(platform: Platform, options: Options) {
  const { status, headers, text } = await send(platform, options);
  const isJson = headers['content-type']?.includes('application/json');
  const read = platform === 'ios' ? readOnIphone : readOnAndroid;
  return { status, headers, url: options.url, data: isJson ? read(text) : text };
}

function send(platform: Platform, options: Options): Promise<Answer> {
  const { method, url, headers, data, readTimeout = 600_000 } = options;
  // Only what was sent on a kept line is ever sent again. An iPhone repeats no POST, so each call gets a line of its
  // own.
  const agent = platform === 'android' ? keptLines : false;
  const signal = AbortSignal.timeout(readTimeout);
  return new Promise((resolve, reject) => {
    const call = request(url, { method, headers, agent, signal }, (answer) => {
      const { statusCode: status, headers } = answer;
      readText(answer).then((text) => resolve({ status, headers, text }), reject);
    });
    call.on('error', (error) => {
      // Android sends a call again when a line that was kept breaks before the answer, a POST included.
      if (call.reusedSocket && !signal.aborted) resolve(send(platform, options));
      else reject(error);
    });
    call.end(typeof data === 'string' || data === undefined ? data : JSON.stringify(data));
  });
}

function readOnIphone(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return UNREADABLE;
  }
}

function readOnAndroid(given: string): unknown {
  const text = given.trim();
  if (/^".*"$/.test(text)) return text.slice(1, -1);
  if (IS_NUMBER.test(text)) return Number(text);
  try {
    return text && JSON.parse(text);
  } catch {
    return given;
  }
}
