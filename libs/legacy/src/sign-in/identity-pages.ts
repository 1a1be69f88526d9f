import secrets from '@mobile/secrets';
import type { TokenRecord } from '@team_tovi/core';

const base = secrets.REACT_APP_IAM_API_ENDPOINT;
const callback = `${base}/v1/oauth2/callback`;

export const identityOrigin = new URL(base).origin;

/** The return address is not encoded, since the identity service compares it as text. */
export const authorizeAddress = `${base}/v1/oauth2/${secrets.REACT_APP_IAM_CLIENT_ID}/authorize/microsoft_saml?redirect_uri=${callback}&prompt=login&response_type=token`;

/** Reads the token from the callback page's address. Other pages have none for this app. */
export function tokenFromAddress(url: string): TokenRecord | undefined {
  const [address = '', fragment] = url.split('#');
  if (!address.startsWith(callback)) return undefined;
  const members = new URLSearchParams(fragment);
  const access_token = members.get('access_token');
  if (!access_token) return undefined;
  return {
    access_token,
    token_type: members.get('token_type') ?? '',
    expires_in: Number.parseInt(members.get('expires_in') ?? '', 10) || 0,
  };
}

/** Reads the token from a message, if that comes from the callback page in the popup. */
export function tokenFromMessage({ origin, data }: MessageEvent): TokenRecord | undefined {
  const isOurs = origin === identityOrigin && data?.origin === identityOrigin;
  return isOurs && data.access_token ? data : undefined;
}
