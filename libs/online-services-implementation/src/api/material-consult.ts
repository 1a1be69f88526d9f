import { isRecord } from '@mobile/platform';
import {
  type ConsultMaterial,
  LOOKUP_TIMEOUT_SECONDS,
  responseFromError,
} from '@mobile/sales-module';
import { callSales } from './service';

/** `idIntegration` is 3 for products of the wholesale system, "Velk". All others belong to the ERP. */
export const originOf = (idIntegration?: number) => (idIntegration === 3 ? 'Velk' : 'sap');

export const fetchMaterialConsult: ConsultMaterial = async ({ envs, origin, ...product }) => {
  const { store, ean, sku, unit } = product;
  const address = {
    envs,
    endpoint: `${origin}/find`,
    isMaterial: true,
    timeoutSeconds: LOOKUP_TIMEOUT_SECONDS,
  };
  try {
    const answer = await callSales(address, { store, ean, sku, unit });
    // A web server that answers with its index page knows no product.
    return isRecord(answer.data) ? answer : { ...answer, data: undefined };
  } catch (error) {
    return responseFromError(error);
  }
};
