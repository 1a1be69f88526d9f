import { fetchOnce } from '@mobile/feature-kit';
import { bearerHeader, type ClientSettings, defineClient, type ReadPermit } from '@mobile/platform';
import secrets from '@mobile/secrets';
import type { FetchMode } from './approval-cache';
import { createApprovalSource } from './create-approval-source';

/** The gateway that lists orders. */
export interface GatewayService {
  url: string;
  /** Gives the `Authorization` header, anew for each call, as the token may have been refreshed. */
  getToken(): string;
}

export const gatewayService: GatewayService = {
  url: `${secrets.BR_SAP_INTEGRATION}/v1/approvals`,
  getToken: () => bearerHeader().Authorization,
};

const TIMEOUT_SECONDS = 60;

interface GatewaySettings {
  /** The kind's part of the address, and of the names of usage events. */
  urlSegment: string;
  cacheKey: string;
  /** "shared" adds the app's headers, and gives a refusal as an answer. "bare" adds none, and throws for a refusal. */
  via: ClientSettings<'shared' | 'bare'>['via'];
}

/** A kind of orders that wait for the user at the ERP's gateway. */
export function createGatewayApprovalSource<Approval extends { order_id?: string; hash?: string }>({
  urlSegment,
  cacheKey,
  via,
}: GatewaySettings) {
  const clientOf = (url: string) =>
    defineClient({
      baseUrl: `${url}/${urlSegment}`,
      // Each call brings the header: whoever names another gateway names its token, too.
      auth: 'none',
      via,
      timeoutSeconds: TIMEOUT_SECONDS,
    });
  const withAuthorization = ({ getToken }: GatewayService, body: object) => ({
    body,
    headers: { Authorization: getToken() },
  });
  const orders = {
    list(this: ReadPermit, service: GatewayService, body: object) {
      return clientOf(service.url).postQuery(this, '/list', withAuthorization(service, body));
    },
  };
  async function fetchPending(user_ad: string, service = gatewayService, store?: string) {
    const { status, data } = await fetchOnce(
      { because: 'The user asks again, at the center or by pulling the home' },
      (readFrom) => readFrom(orders).list(service, { user_ad, store }),
    );
    if (status >= 400) throw new Error(`Refused with ${status}`);
    return data;
  }
  const approvals = createApprovalSource<Approval>({
    name: urlSegment,
    listPage: 'OrderList',
    cacheKey,
    numberOf: ({ order_id }) => order_id,
    sendDecision(user_ad, action, { hash }) {
      const call = withAuthorization(gatewayService, { user_ad, hash });
      return clientOf(gatewayService.url).post(this, `/${action}`, { ...call, isOnceOnly: true });
    },
    fetchPending: (userAd, store) => fetchPending(userAd, gatewayService, store),
  });
  const { pendings, refresh, clear, getLoadStatus } = approvals.cache;

  /**
   * The kept list. With `fetch`, the gateway is asked for it first; `FetchMode` says what happens if that fails.
   * @param api the gateway to ask; without its `url`, none is asked
   * @param store asks for the orders of this store alone
   */
  async function getPending(
    userAd?: string,
    api?: Partial<GatewayService>,
    fetch?: FetchMode,
    store?: string,
  ): Promise<Approval[]> {
    if (!fetch || !userAd || !api?.url) return pendings();
    const fetchOrders = () => fetchPending(userAd, { ...gatewayService, ...api }, store);
    return refresh(fetchOrders, fetch, store);
  }

  return {
    ...approvals,
    /** What the kind's module offers to the rest of the app, and to other apps by the same names. */
    shared: { initModule: getPending, pendings, clear, getLoadStatus },
  };
}
