import type { Platform } from './phone';

interface Options {
  method?: string;
  url: string;
  headers?: Record<string, string>;
  data?: unknown;
  readTimeout?: number;
}

/** What an iPhone gives for JSON that it can't read, and for an empty body. */
const UNREADABLE = 'The data couldn’t be read because it isn’t in the correct format.';

const IS_NUMBER = /^-?\d+(\.\d+)?$/;

/** The phone's own HTTP client: no cross-origin rules, and JSON has been read before the app gets it. */
export async function sendFromPhone(platform: Platform, options: Options) {
  const { method, url, headers, data, readTimeout = 600_000 } = options;
  const answer = await fetch(url, {
    method,
    headers,
    body: typeof data === 'string' || data === undefined ? data : JSON.stringify(data),
    signal: AbortSignal.timeout(readTimeout),
  });
  const text = await answer.text();
  const isJson = answer.headers.get('content-type')?.includes('application/json');
  const read = platform === 'ios' ? readOnIphone : readOnAndroid;
  return {
    status: answer.status,
    headers: Object.fromEntries(answer.headers),
    url,
    data: isJson ? read(text) : text,
  };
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
