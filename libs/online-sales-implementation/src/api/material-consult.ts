import { answerIn, type ConsultMaterial, LOOKUP_TIMEOUT } from '@mobile/sales-module';
import { callSales } from './service';

/** Products of the ERP have the number 1; all others are known to the wholesale system. */
export const originOf = (idIntegration?: number) => (idIntegration === 1 ? 'sap' : 'velk');

/** Looks a product up in its store's system. */
export const fetchMaterialConsult: ConsultMaterial = async ({ envs, origin, ...body }) => {
  try {
    return await callSales(
      { envs, endpoint: `${origin}/find`, isMaterial: true, timeout: LOOKUP_TIMEOUT },
      body,
    );
  } catch (error) {
    return answerIn(error);
  }
};
