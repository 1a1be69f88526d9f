import { abortHangingCalls, abortIfLineIsNeeded, fetchOnce } from '@mobile/feature-kit';
import { defineClient, path, type ReadPermit } from '@mobile/platform';
import secrets from '@mobile/secrets';
import type { FetchMode } from './approval-cache';
import { createApprovalSource } from './create-approval-source';

/** The service that lists a kind of ERP documents. */
export interface ErpService {
  url: string;
  apiKey: string;
  country: string;
}

/** The service wants the country in small letters where it lists approvals, and in capitals everywhere else. */
export const erpService = (url: string): ErpService => ({
  url,
  apiKey: secrets.APPROVAL_API_KEY,
  country: secrets.APPROVAL_COUNTRY_CODE.toLowerCase(),
});

const TIMEOUT_SECONDS = 60;

interface ErpSettings {
  /**
   * The service writes it into each record. A record of another category, which it has put into the wrong list, can be
   * decided as well, but in a dialog without text: the kind's texts wouldn't fit.
   */
  category: string;
  cacheKey: string;
  /** The kind's part of the address, if not its category. */
  urlSegment?: string;
  /** If not the finance service. */
  url?: string;
}

/** A kind of ERP documents that wait for the user. */
export function createErpApprovalSource<Approval extends { orderId?: string; paymentId?: string }>({
  category,
  cacheKey,
  urlSegment = category,
  url = secrets.APPROVAL_API_FICO,
}: ErpSettings) {
  const clientOf = ({ url, apiKey, country }: ErpService, timeoutSeconds?: number) =>
    defineClient({
      baseUrl: `${url}/v1/${country}/${urlSegment}`,
      apiKey,
      auth: 'apiKey',
      via: 'bare',
      timeoutSeconds,
    });
  const service = clientOf(
    { ...erpService(url), country: secrets.APPROVAL_COUNTRY_CODE },
    TIMEOUT_SECONDS,
  );
  const documents = {
    list(this: ReadPermit, listService: ErpService, userAd: string, signal: AbortSignal) {
      return clientOf(listService).get(this, path`/list/approvals/${userAd}`, { signal });
    },
  };
  /**
   * Waits however long it takes, since a list still counts after the user has been told that none came. A hanging call
   * is aborted only when others need the connection.
   */
  const fetchPending = (userAd: string, listService = erpService(url)) =>
    abortIfLineIsNeeded(async (signal) => {
      const { data } = await fetchOnce(
        { because: 'The user asks again, at the center or by pulling the home' },
        (readFrom) => readFrom(documents).list(listService, userAd, signal),
      );
      return data;
    });
  const approvals = createApprovalSource<Approval>({
    name: category,
    listPage: 'DocumentList',
    cacheKey,
    numberOf: ({ orderId, paymentId }) => orderId ?? paymentId,
    sendDecision(userAd, action, approval) {
      // Slow lists may keep all connections busy, and the decision would wait for them.
      abortHangingCalls();
      const body = { userAd, approval };
      // Sent twice, the second call would be refused, and the user would read that the decision has failed.
      return service.post(this, path`/action/${action}`, { body, isOnceOnly: true });
    },
    fetchPending: (userAd) => fetchPending(userAd),
  });
  const { pendings, refresh, clear, getLoadStatus } = approvals.cache;

  /**
   * The kept list. With `fetch`, the service is asked for it first; `FetchMode` says what happens if that fails.
   * @param api the service to ask; if one of its members is missing, none is asked
   */
  async function getPending(
    userAd?: string,
    api?: Partial<ErpService>,
    fetch?: FetchMode,
  ): Promise<Approval[]> {
    if (!fetch || !userAd || !api?.url || !api.apiKey || !api.country) return pendings();
    return refresh(() => fetchPending(userAd, api as ErpService), fetch);
  }

  return {
    ...approvals,
    /** For what only some kinds have, such as files. */
    service,
    getFileStream(this: ReadPermit, fileId: unknown) {
      return service.get(this, path`/get/file/${fileId}`, { isFile: true });
    },
    /** What the kind's module offers to the rest of the app, and to other apps by the same names. */
    shared: { initModule: getPending, pendings, clear, getLoadStatus },
  };
}
