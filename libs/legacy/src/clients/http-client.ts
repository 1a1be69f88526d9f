import { callOlder, type HttpRequest, type IOlderHttpResult } from '@mobile/platform';

interface Options {
  headers?: Record<string, string>;
  /** Milliseconds; 30000 when absent. */
  timeout?: number;
}

function call(request: HttpRequest, { headers, timeout = 0 }: Options = {}) {
  return callOlder({ ...request, headers, timeout: timeout / 1000 });
}

type Read = (endpoint: string, options?: Options) => Promise<IOlderHttpResult>;
type Write = (endpoint: string, data?: unknown, options?: Options) => Promise<IOlderHttpResult>;

const read =
  (method: 'get' | 'delete'): Read =>
  (url, options) =>
    call({ method, url }, options);

const write =
  (method: 'post' | 'put' | 'patch'): Write =>
  (url, body, options) =>
    call({ method, url, body }, options);

/** The first HTTP client, for code that counts on its results: a call without an answer has a null status. */
export default {
  get: read('get'),
  post: write('post'),
  put: write('put'),
  patch: write('patch'),
  delete: read('delete'),
};
