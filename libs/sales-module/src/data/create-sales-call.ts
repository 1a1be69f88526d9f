import { abortIfLineIsNeeded } from '@mobile/feature-kit';
import { type HttpAnswer, type HttpRequest, sendByFetch } from '@mobile/platform';
import type { SalesEnv } from '../settings';
import { headerParam } from './header-param';

export interface SalesAddress {
  envs: SalesEnv;
  endpoint: string;
  /** For the service that looks products up. */
  isMaterial?: boolean;
  /** Without it the call may take as long as it needs. */
  timeoutSeconds?: number;
}

/**
 * Without a time limit: figures of whole banners may take minutes. Only a request that hangs is ended, when others need
 * the connection.
 */
export const fetchFigures = (request: HttpRequest): Promise<HttpAnswer> =>
  abortIfLineIsNeeded((signal) => sendByFetch({ ...request, signal }));

/** The call of a service whose addresses `urlOf` writes. Raises for anything but a 2xx answer. */
export const createSalesCall =
  (urlOf: (address: SalesAddress) => string) => (address: SalesAddress, body?: unknown) =>
    (address.timeoutSeconds ? sendByFetch : fetchFigures)({
      method: body === undefined ? 'get' : 'post',
      url: urlOf(address),
      timeoutSeconds: address.timeoutSeconds,
      body,
      ...headerParam(address.envs.getToken),
    });
