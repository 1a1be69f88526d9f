import { type ConsultedProduct, createMaterialClient } from '@mobile/sales-module';
import { fetchMaterialConsult } from './material-consult';

const client = createMaterialClient(fetchMaterialConsult);

/** Looks products up, and remembers the last one found, for other apps (see `barrel.ts`). */
export const MaterialConsultClient = {
  ...client,
  product: {} as ConsultedProduct,

  async fetch(query: Parameters<typeof client.fetch>[0]): Promise<ConsultedProduct | undefined> {
    const found = await client.fetch(query);
    if (found) MaterialConsultClient.product = found;
    return found;
  },

  addZeros: (num: number, len: number) => String(num).padStart(len, '0'),
};
