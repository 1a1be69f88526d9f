import { askOnce, giveUpHanging, withoutEnd } from '@mobile/feature-kit';
import { defineClient, type InsideAsk, path } from '@mobile/platform';
import secrets from '@mobile/secrets';
import type { Asking } from './approval-cache';
import { createApprovals } from './create-approvals';
import { inList } from './in-list';

/** Where the lists of ERP documents are asked for. */
export interface ErpService {
  url: string;
  apiKey: string;
  country: string;
}

/** The lists are asked for in small letters, unlike all else about the documents. */
export const erpService = (url: string): ErpService => ({
  url,
  apiKey: secrets.APPROVAL_API_KEY,
  country: secrets.APPROVAL_COUNTRY_CODE.toLowerCase(),
});

/** Seconds. */
const TIMEOUT = 60;

interface ErpSettings {
  name: string;
  cacheKey: string;
  /** Its place at the service. */
  segment?: string;
  url?: string;
}

/** A kind of ERP documents that wait for the user. */
export function erpApprovals<Approval extends { orderId?: string; paymentId?: string }>({
  name,
  cacheKey,
  segment = name,
  url = secrets.APPROVAL_API_FICO,
}: ErpSettings) {
  const clientOf = ({ url, apiKey, country }: ErpService, timeout?: number) =>
    defineClient({
      base: `${url}/v1/${country}/${segment}`,
      apiKey,
      auth: 'apiKey',
      via: 'bare',
      timeout,
    });
  const service = clientOf({ ...erpService(url), country: secrets.APPROVAL_COUNTRY_CODE }, TIMEOUT);
  const documents = {
    list(this: InsideAsk, at: ErpService, userAd: string, signal: AbortSignal) {
      return clientOf(at).get(this, path`/list/approvals/${userAd}`, { signal });
    },
  };
  const numberOf = ({ orderId, paymentId }: Approval) => orderId ?? paymentId;
  /** However long that takes: some lists do. */
  const fetchPending = (userAd: string, at = erpService(url)) =>
    withoutEnd(async (signal) => {
      const { data } = await askOnce(
        { because: 'The list and the approval center see to it that they ask anew' },
        (from) => from(documents).list(at, userAd, signal),
      );
      return inList(data, numberOf);
    });
  const approvals = createApprovals<Approval>({
    name,
    cacheKey,
    numberOf,
    sendDecision(userAd, action, approval) {
      giveUpHanging();
      const body = { userAd, approval };
      // Sent twice, the second is refused: the user would read that it failed.
      return service.post(this, path`/action/${action}`, { body, isOnceOnly: true });
    },
    fetchPending: (userAd) => fetchPending(userAd),
  });
  const { pendings, refresh, clear, standing } = approvals.cache;

  /** The list as the device keeps it, on request after asking the service anew. */
  async function initModule(
    userAd?: string,
    api?: Partial<ErpService>,
    fetch?: Asking,
  ): Promise<Approval[]> {
    if (!fetch || !userAd || !api?.url || !api.apiKey || !api.country) return pendings();
    return refresh(() => fetchPending(userAd, api as ErpService), fetch);
  }

  return {
    ...approvals,
    /** For what else a kind asks about its documents. */
    service,
    getFileStream(this: InsideAsk, fileId: unknown) {
      return service.get(this, path`/get/file/${fileId}`, { isFile: true });
    },
    /** What the rest of the app knows of the kind. */
    shared: { initModule, pendings, clear, standing },
  };
}
