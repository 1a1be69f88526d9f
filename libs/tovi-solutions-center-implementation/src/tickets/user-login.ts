import { decodeJwt } from '@mobile/platform';

/** The login stands in one of these places. */
interface Payload {
  sub?: string | null;
  code?: string | null;
  metadata?: { adCode?: string | null } | null;
  meta_data?: { user?: { ad?: string | null } | null } | null;
}

export function getUserAD(token: string): string | undefined {
  const payload = decodeJwt<Payload>(token);
  return (
    payload?.sub ??
    payload?.code ??
    payload?.metadata?.adCode ??
    payload?.meta_data?.user?.ad ??
    undefined
  );
}
