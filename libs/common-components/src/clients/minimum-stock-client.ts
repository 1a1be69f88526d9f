import { defineClient, formatErpSku, type WritePermit } from '@mobile/platform';
import secrets from '@mobile/secrets';

export interface IMinimumStock {
  actualMinimum: string;
  newMinimum: string;
  sku: string | number;
  ean: string;
  store: string;
  /** The reason, in the user's words. */
  observation?: string;
}

const service = defineClient({
  baseUrl: `${secrets.BR_SAP_INTEGRATION}/v1/minimum-stock`,
  auth: 'bearer',
  via: 'shared',
});

/** The stock below which a product is ordered again. */
export default {
  setNewMinimum(this: WritePermit, minimum: IMinimumStock) {
    const body = { ...minimum, sku: formatErpSku(minimum.sku) };
    return service.post(this, '/create', { body });
  },
};
