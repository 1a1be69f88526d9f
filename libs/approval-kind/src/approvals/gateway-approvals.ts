import { bearer, type ClientSettings, defineClient } from '@mobile/platform';
import secrets from '@mobile/secrets';
import { createApprovals } from './create-approvals';

/** Where the lists of orders are asked for. */
export interface GatewayService {
  url: string;
  /** What the `Authorization` header says; a new token may have come since the last call. */
  getToken(): string;
}

export const gatewayService: GatewayService = {
  url: `${secrets.BR_SAP_INTEGRATION}/v1/approvals`,
  getToken: () => bearer().Authorization,
};

/** Seconds. */
const TIMEOUT = 60;

interface GatewaySettings {
  /** Also its place at the gateway. */
  name: string;
  cacheKey: string;
  via: ClientSettings<'shared' | 'bare'>['via'];
}

/** A kind of orders that wait for the user at the ERP's gateway. */
export function gatewayApprovals<Approval extends { hash?: string }>({
  name,
  cacheKey,
  via,
}: GatewaySettings) {
  const post = ({ url, getToken }: GatewayService, call: string, body: object) =>
    defineClient({ base: `${url}/${name}`, auth: 'none', via, timeout: TIMEOUT }).post(`/${call}`, {
      body,
      headers: { Authorization: getToken() },
    });
  const approvals = createApprovals<Approval>({
    name,
    cacheKey,
    sendAction: (user_ad, action, { hash }) => post(gatewayService, action, { user_ad, hash }),
  });
  const { pendings, refresh, clear, standing } = approvals.cache;

  /** @param store asks for the orders of this store alone */
  async function initModule(
    userAd?: string,
    api?: Partial<GatewayService>,
    fetch?: boolean,
    store?: string,
  ): Promise<Approval[]> {
    if (!fetch || !userAd || !api?.url) return pendings();
    const service = { ...gatewayService, ...api };
    return refresh(async () => {
      const { status, data } = await post(service, 'list', { user_ad: userAd, store });
      if (status >= 400) throw new Error(`Refused with ${status}`);
      return data;
    });
  }

  return { ...approvals, shared: { initModule, pendings, clear, standing } };
}
