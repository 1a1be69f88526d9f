import { callShared, type IHttpResult, type Method } from '@mobile/platform';

export interface IHttpOptions {
  headers?: Record<string, string>;
  /** Seconds; absent or 0 means 60. */
  timeout?: number;
  responseType?: string;
}

interface RequestDescription {
  endpoint: string;
  method: Method;
  params?: Record<string, unknown>;
  data?: unknown;
}

/** For modules that are built elsewhere; this app's own clients are made with `defineClient`. */
class HttpClient {
  call(
    request: RequestDescription,
    { timeout, ...options }: IHttpOptions = {},
  ): Promise<IHttpResult> {
    const { endpoint: url, method, params: query, data: body } = request;
    return callShared({ ...options, timeoutSeconds: timeout, url, method, query, body });
  }

  get(endpoint: string, options?: IHttpOptions, params?: Record<string, unknown>) {
    return this.call({ endpoint, method: 'get', params }, options);
  }

  head(endpoint: string, options?: IHttpOptions, params?: Record<string, unknown>) {
    return this.call({ endpoint, method: 'head', params }, options);
  }

  post(endpoint: string, data?: unknown, options?: IHttpOptions, params?: Record<string, unknown>) {
    return this.call({ endpoint, method: 'post', params, data }, options);
  }

  put(endpoint: string, data?: unknown, options?: IHttpOptions) {
    return this.call({ endpoint, method: 'put', data }, options);
  }

  patch(endpoint: string, data?: unknown, options?: IHttpOptions) {
    return this.call({ endpoint, method: 'patch', data }, options);
  }

  delete(endpoint: string, options?: IHttpOptions) {
    return this.call({ endpoint, method: 'delete' }, options);
  }
}

export default new HttpClient();
