import { withFreshToken } from './access-token';
import { parseInWorker } from './parse-in-worker';
import { parseJsonOrText } from './parse-json';

/** One HTTP call. Service clients are made with `defineClient`, whose `via` settles what callers get for a failure. */

export type Method = 'get' | 'head' | 'post' | 'put' | 'patch' | 'delete';

export interface HttpRequest {
  method: Method;
  url: string;
  headers?: Record<string, string>;
  query?: Record<string, unknown>;
  body?: unknown;
  /** No limit if missing. For a file, the time begins again with each piece that arrives. */
  timeoutSeconds?: number;
  /** Ends the call when nobody waits for its answer any more. */
  signal?: AbortSignal;
  /** "blob" for the answer's raw bytes. All else is read as text or JSON. */
  responseType?: string;
  /** The answer is a file, see `timeoutSeconds`. */
  isFile?: boolean;
  /** The answer may hold thousands of records. */
  isLarge?: boolean;
  /** Gives what callers expect. If it returns undefined, the call fails as if no answer had come. */
  parse?(body: unknown): unknown;
  /**
   * After which answers 401 the access token is refreshed and the request repeated: after all (`refused`, the default),
   * only if the token has `expired`, or `never`.
   */
  refreshTokenOn?: 'refused' | 'expired' | 'never';
  /**
   * The part of the address that refuses a user as a whole: once it has refused even a fresh token, its refusals trigger
   * no further refresh for some hours. The whole server if missing.
   */
  refusalScope?: string;
  /**
   * The request does harm when it arrives twice. Without this, Android's web view may send it again when the connection
   * breaks.
   */
  isOnceOnly?: boolean;
}

export interface HttpAnswer {
  status: number;
  headers: Record<string, string>;
  // biome-ignore lint/suspicious/noExplicitAny: the edge where services answer
  data: any;
}

/** Without `response`, no answer came at all. */
export class HttpError extends Error {
  /** The phone has reached nobody: nothing was sent. Only `sendRequest` can tell, for some calls on Android. */
  isUnsent?: boolean;
  readonly timedOut: boolean;

  constructor(
    message: string,
    readonly response?: HttpAnswer,
    { timedOut = false } = {},
  ) {
    super(message);
    this.name = 'HttpError';
    this.timedOut = timedOut;
  }
}

export const timeoutError = () => new HttpError('Request timed out', undefined, { timedOut: true });

/** Throws an `HttpError` for anything but a 2xx answer. */
export const sendByFetch = (request: HttpRequest): Promise<HttpAnswer> =>
  withFreshToken(request, fetchAnswer);

async function fetchAnswer(request: HttpRequest): Promise<HttpAnswer> {
  const abort = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const restartTimeout = () => {
    clearTimeout(timer);
    if (request.timeoutSeconds)
      timer = setTimeout(() => abort.abort(), request.timeoutSeconds * 1000);
  };
  request.signal?.addEventListener('abort', () => abort.abort());
  // The user may have left the page while the token was refreshed.
  if (request.signal?.aborted) abort.abort();
  try {
    restartTimeout();
    const answer = await fetch(withQuery(request.url, request.query), {
      method: request.method.toUpperCase(),
      headers: request.headers,
      body: bodyText(request.body),
      signal: abort.signal,
      // Without the cache, no call waits for an equal one that hangs, which browsers would allow for up to 20 s. And
      // Android's web view sends a CORS preflight before each call, so without reception only the preflight gets lost.
      // Otherwise a change could still arrive after the user was told that it failed, and replace what they have saved
      // since. The ping, a HEAD call that measures the line, needs neither: it changes nothing, and no browser has it
      // wait.
      cache: request.method === 'head' ? 'default' : 'no-store',
    });
    // The time-out also bounds the body, which takes longest with poor reception.
    const isFile = answer.ok && (request.isFile || request.responseType === 'blob');
    const data = await readBody(
      isFile ? withChunkListener(answer, restartTimeout) : answer,
      request,
    );
    const result = { status: answer.status, headers: Object.fromEntries(answer.headers), data };
    return await checkAnswer(request, result);
  } catch (error) {
    if (error instanceof HttpError) throw error;
    // Also if the caller has ended the call: then nobody reads the error.
    if (abort.signal.aborted) throw timeoutError();
    throw new HttpError(error instanceof Error ? error.message : 'Network Error');
  } finally {
    clearTimeout(timer);
  }
}

/** Calls `onChunk` for each piece of the body that arrives. */
function withChunkListener(answer: Response, onChunk: () => void): Response {
  if (!answer.body) return answer;
  const reportChunks = new TransformStream<Uint8Array, Uint8Array>({
    transform(piece, pieces) {
      onChunk();
      pieces.enqueue(piece);
    },
  });
  return new Response(answer.body.pipeThrough(reportChunks), answer);
}

/** Throws if the service has refused the call, or if the answer doesn't come from the service. */
export async function checkAnswer(request: HttpRequest, answer: HttpAnswer): Promise<HttpAnswer> {
  const { status, data } = answer;
  if (status < 200 || status > 299) {
    throw new HttpError(`Request failed with status code ${status}`, answer);
  }
  // A hotspot whose terms weren't accepted yet answers every call with its own page, as a success.
  if (await isWebPage(data)) throw new HttpError('A web page came in place of an answer');
  return parseAsRequested(request, answer);
}

export function parseAsRequested({ parse }: HttpRequest, answer: HttpAnswer): HttpAnswer {
  if (!parse) return answer;
  const data = parse(answer.data);
  if (data === undefined) throw new HttpError('The answer is not what was asked for');
  return { ...answer, data };
}

export function bodyText(body: unknown): string | undefined {
  if (body === undefined) return undefined;
  return typeof body === 'string' ? body : JSON.stringify(body);
}

async function readBody(
  answer: Response,
  { responseType, isLarge }: HttpRequest,
): Promise<unknown> {
  // The answer to a failed call is read as text, since callers look for the service's reason in it.
  if (responseType === 'blob' && answer.ok) return answer.blob();
  return isLarge ? parseInWorker(await answer.blob()) : parseJsonOrText(await answer.text());
}

async function isWebPage(data: unknown): Promise<boolean> {
  if (!(data instanceof Blob)) return typeof data === 'string' && WEB_PAGE_START.test(data);
  // Mails and tables are often stored as web pages. An answer that names such a type doesn't come from a hotspot.
  if (data.type && !data.type.startsWith('text/html')) return false;
  return /^\s*<(!doctype )?html\b/i.test(await data.slice(0, 100).text());
}

/** Some web pages begin with a comment, with a script that leads elsewhere, or as XML. No service's texts begin so. */
const WEB_PAGE_START =
  /^\s*(<!--|(<\?xml[^>]*>\s*)?<(!doctype html|html|head|meta|script|body)\b)/i;

export function withQuery(url: string, query: Record<string, unknown> = {}): string {
  const pairs = Object.entries(query)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`);
  if (!pairs.length) return url;
  return url + (url.includes('?') ? '&' : '?') + pairs.join('&');
}

/** Every value in the path is percent-encoded here, and nowhere else. */
export function path(parts: TemplateStringsArray, ...values: unknown[]): string {
  return parts.reduce((text, part, i) => text + encode(values[i - 1]) + part);
}

const encode = (value: unknown): string =>
  encodeURIComponent(String(value ?? ''))
    // Even when encoded, dots alone lead to the folder above. Encoded twice, they lead to nothing.
    .replace(/^\.\.?$/, (dots) => dots.replaceAll('.', '%252E'));
