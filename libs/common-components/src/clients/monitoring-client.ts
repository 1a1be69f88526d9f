import { defineClient, type IHttpResult, type ReadPermit } from '@mobile/platform';
import secrets from '@mobile/secrets';

export interface ISkuCounter {
  data: { received: number; sended: number };
  /** Not read by this app. */
  status: boolean;
  updated_at: string;
}

const service = defineClient({ baseUrl: secrets.MONITORING_API, auth: 'bearer', via: 'shared' });

/** How many products the ERP has sent to the online shops, and how many arrived there. */
export default {
  /** Does nothing: modules that are built elsewhere call it. */
  async boot(): Promise<void> {},

  getStatusSkuVtexJanis(this: ReadPermit): Promise<IHttpResult<ISkuCounter>> {
    return service.get(this, '/br/v1/sku-vtex-janis/counter');
  },
};
