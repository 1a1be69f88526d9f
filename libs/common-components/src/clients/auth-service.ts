import { defineClient, type IHttpResult, isExpiredToken, type ReadPermit } from '@mobile/platform';
import secrets from '@mobile/secrets';

const baseUrl = secrets.ZADUVORIVU_AUTH_API;
// The token is renewed only when it has expired: any other refusal of this service is about the user.
export const service = defineClient({
  baseUrl,
  auth: 'bearer',
  via: 'shared',
  refreshTokenOn: 'expired',
});
export const publicService = defineClient({ baseUrl, auth: 'none', via: 'shared' });

/**
 * Clients want a permit for each call. Pages get one that has their answers renewed. No page keeps the answers to the
 * calls of the session, so this empty permit is enough for them.
 */
export const sessionPermit = {} as ReadPermit;

export const succeeded = ({ status }: IHttpResult): boolean => status < 400;
export const hasExpiredToken = ({ response }: IHttpResult): boolean => isExpiredToken(response);
