import { HttpError } from '@mobile/platform';
import type { ConsultMaterial } from '@mobile/sales-module';
import { callSales } from './service';

/** Products of the ERP have the number 1; all others are known to the wholesale system. */
export const originOf = (idIntegration?: number) => (idIntegration === 1 ? 'sap' : 'velk');

export const fetchMaterialConsult: ConsultMaterial = async ({ envs, origin, ...body }) => {
  try {
    return await callSales({ envs, endpoint: `${origin}/find`, isMaterial: true }, body);
  } catch (error) {
    return error instanceof HttpError ? error.response : undefined;
  }
};
