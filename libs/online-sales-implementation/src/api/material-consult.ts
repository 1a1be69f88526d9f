import {
  type ConsultMaterial,
  LOOKUP_TIMEOUT_SECONDS,
  responseFromError,
} from '@mobile/sales-module';
import { callSales } from './service';

/** `idIntegration` is 1 for products of the ERP. All others belong to the wholesale system, "velk". */
export const originOf = (idIntegration?: number) => (idIntegration === 1 ? 'sap' : 'velk');

export const fetchMaterialConsult: ConsultMaterial = async ({ envs, origin, ...body }) => {
  try {
    return await callSales(
      {
        envs,
        endpoint: `${origin}/find`,
        isMaterial: true,
        timeoutSeconds: LOOKUP_TIMEOUT_SECONDS,
      },
      body,
    );
  } catch (error) {
    return responseFromError(error);
  }
};
