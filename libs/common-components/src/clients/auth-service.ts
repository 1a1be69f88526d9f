import { defineClient, type IHttpResult, isExpiredToken, type ReadPermit } from '@mobile/platform';
import secrets from '@mobile/secrets';

const baseUrl = secrets.ZADUVORIVU_AUTH_API;
// The token is refreshed only when it has expired: any other refusal of this service is about the user.
export const service = defineClient({
  baseUrl,
  auth: 'bearer',
  via: 'shared',
  refreshTokenOn: 'expired',
});
export const publicService = defineClient({ baseUrl, auth: 'none', via: 'shared' });

/**
 * Stands in for the `ReadPermit` that pages get from `useFetch` and the like. No page keeps what these calls answer, so
 * there is nothing to refresh.
 */
export const sessionPermit = {} as ReadPermit;

export const succeeded = ({ status }: IHttpResult): boolean => status < 400;
export const hasExpiredToken = ({ response }: IHttpResult): boolean => isExpiredToken(response);
