import { defineClient, type IHttpResult, type InsideAsk, isExpiredToken } from '@mobile/platform';
import secrets from '@mobile/secrets';

const base = secrets.ZADUVORIVU_AUTH_API;
// Here any other refusal is about the user.
export const service = defineClient({ base, auth: 'bearer', via: 'shared', renewal: 'expired' });
export const openService = defineClient({ base, auth: 'none', via: 'shared' });

/** No page keeps what the session asks: it asks anew by itself. */
export const forSession = {} as InsideAsk;

export const succeeded = ({ status }: IHttpResult): boolean => status < 400;
export const hasExpiredToken = ({ response }: IHttpResult): boolean => isExpiredToken(response);
