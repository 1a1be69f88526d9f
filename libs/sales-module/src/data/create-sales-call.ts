import { sendRequest } from '@mobile/platform';
import type { SalesEnv } from '../settings';
import { headerParam } from './header-param';

export interface SalesAddress {
  envs: SalesEnv;
  endpoint: string;
  isMaterial?: boolean;
  /** Seconds; figures take as long as they need. */
  timeout?: number;
}

/** Makes the call of a service whose addresses `urlOf` writes. It raises for anything but a 2xx answer. */
export const createSalesCall =
  (urlOf: (address: SalesAddress) => string) => (address: SalesAddress, body?: unknown) =>
    sendRequest({
      method: body === undefined ? 'get' : 'post',
      url: urlOf(address),
      timeout: address.timeout,
      body,
      ...headerParam(address.envs.getToken),
    });
