import { defineClient, path } from '@mobile/platform';
import secrets from '@mobile/secrets';
import { createApprovals } from './create-approvals';

/** Where the lists of ERP documents are asked for. */
export interface ErpService {
  url: string;
  apiKey: string;
  country: string;
}

interface ErpSettings {
  name: string;
  cacheKey: string;
  /** Its place at the service. */
  segment?: string;
  url?: string;
}

/** A kind of ERP documents that wait for the user. */
export function erpApprovals<Approval extends object>({
  name,
  cacheKey,
  segment = name,
  url = secrets.APPROVAL_API_FICO,
}: ErpSettings) {
  const clientOf = (service: ErpService) =>
    defineClient({
      base: `${service.url}/v1/${service.country}/${segment}`,
      apiKey: service.apiKey,
      auth: 'apiKey',
      via: 'bare',
    });
  const service = clientOf({
    url,
    apiKey: secrets.APPROVAL_API_KEY,
    country: secrets.APPROVAL_COUNTRY_CODE,
  });
  const approvals = createApprovals<Approval>({
    name,
    cacheKey,
    sendAction: (userAd, action, approval) =>
      service.post(path`/action/${action}`, { body: { userAd, approval } }),
  });
  const { pendings, refresh, clear, standing } = approvals.cache;

  /** The list as the device keeps it, on request after asking the service anew. */
  async function initModule(
    userAd?: string,
    api?: Partial<ErpService>,
    fetch?: boolean,
  ): Promise<Approval[]> {
    if (!fetch || !userAd || !api?.url || !api.apiKey || !api.country) return pendings();
    const asked = clientOf(api as ErpService);
    return refresh(async () => (await asked.get(path`/list/approvals/${userAd}`)).data);
  }

  return {
    ...approvals,
    /** For what else a kind asks about its documents. */
    service,
    getFileStream: (fileId: unknown) => service.get(path`/get/file/${fileId}`),
    /** What the rest of the app knows of the kind. */
    shared: { initModule, pendings, clear, standing },
  };
}
