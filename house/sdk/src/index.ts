/** A stand-in for the house package with the base classes of modules and clients. */
import { type HttpAnswer, HttpError, sendByFetch } from '@mobile/platform';

/**
 * What every feature module extends. This app hands over no `extensions`: what it needs of a module, `createModule`
 * adds.
 */
class BaseModule<Extensions extends object = object> {
  constructor(readonly extensions: Extensions = {} as Extensions) {}
}

/** The base of clients that load something from the device in `boot`, for which the app waits before their first use. */
abstract class WithBootedClient {
  abstract boot(): Promise<void>;
}

interface GetOptions {
  headers?: Record<string, string>;
  params?: Record<string, unknown>;
}

/** What a client of a single service is built on. */
class RESTClient {
  readonly baseUrl: string;

  constructor({ baseURL }: { baseURL: string }) {
    this.baseUrl = baseURL;
  }

  protected readonly http = {
    /** Raises an `HttpError` for anything but a 2xx answer. */
    get: (path: string, { headers, params }: GetOptions = {}): Promise<HttpAnswer> =>
      sendByFetch({ method: 'get', url: this.baseUrl + path, headers, query: params }),
  };
}

/** Modules import the classes both ways. */
export const Lib = { BaseModule, WithBootedClient, RESTClient };
export { BaseModule, HttpError, RESTClient, WithBootedClient };
